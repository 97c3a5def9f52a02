import type { Session } from './http';

interface Access extends Session {
  until: number;
}

/** Tokens as the platform keeps them: short access tokens, and refresh tokens that serve once. */
export class Sessions {
  accessMinutes = 15;
  private access = new Map<string, Access>();
  private refresh = new Map<string, Session>();
  private count = 0;

  constructor(private readonly now: () => Date) {}

  open(session: Session) {
    const n = ++this.count;
    const accessToken = `access-${n}`;
    const refreshToken = `refresh-${n}`;
    this.access.set(accessToken, { ...session, until: this.now().getTime() + this.accessMinutes * 60_000 });
    this.refresh.set(refreshToken, session);
    return { accessToken, refreshToken };
  }

  /** A new pair for a refresh token, which is spent by it; null when it is unknown or spent. */
  renew(refreshToken: string) {
    const session = this.refresh.get(refreshToken);
    this.refresh.delete(refreshToken);
    return session ? this.open(session) : null;
  }

  of(authorization: string | undefined): Session | null {
    const access = this.access.get(authorization?.replace(/^Bearer /, '') ?? '');
    return access && access.until > this.now().getTime() ? access : null;
  }

  /** Every access token given out so far is refused from now on; refresh tokens still serve. */
  expireAccess() {
    this.access.clear();
  }

  clear() {
    this.access.clear();
    this.refresh.clear();
  }
}
