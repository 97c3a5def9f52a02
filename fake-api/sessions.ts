import type { Session } from './http';

interface Access extends Session {
  until: number;
  refreshToken: string;
}

interface Refresh extends Session {
  /** The refresh token that bought this one. */
  former?: string;
}

/** Sessions outlive a restart of `npm start`, so a token tells whose it is and in which run it was made. */
const RUN = Date.now().toString(36);
const FROM_ANOTHER_RUN = /^refresh-(\d+)-(\d*)-(\w+)-\d+$/;

/**
 * Tokens as the platform keeps them: short access tokens, and refresh tokens that serve until the ones they bought are
 * used. Whoever loses the answer to a refresh can ask again.
 */
export class Sessions {
  accessMinutes = 15;
  private access = new Map<string, Access>();
  private refresh = new Map<string, Refresh>();
  private count = 0;

  constructor(private readonly now: () => Date) {}

  open({ userId, identidadId }: Session, former?: string) {
    const mark = `${userId}-${identidadId ?? ''}-${RUN}-${++this.count}`;
    const accessToken = `access-${mark}`;
    const refreshToken = `refresh-${mark}`;
    const until = this.now().getTime() + this.accessMinutes * 60_000;
    this.access.set(accessToken, { userId, identidadId, until, refreshToken });
    this.refresh.set(refreshToken, { userId, identidadId, former });
    return { accessToken, refreshToken };
  }

  /** A new pair for a refresh token; null when it is unknown or spent. */
  renew(refreshToken: string) {
    const session = this.refresh.get(refreshToken) ?? fromAnotherRun(refreshToken);
    this.spendFormer(refreshToken);
    return session && this.open(session, refreshToken);
  }

  of(authorization: string | undefined): Session | null {
    const access = this.access.get(authorization?.replace(/^Bearer /, '') ?? '');
    if (!access || access.until <= this.now().getTime()) return null;
    this.spendFormer(access.refreshToken);
    return access;
  }

  clear() {
    this.access.clear();
    this.refresh.clear();
  }

  private spendFormer(refreshToken: string) {
    const former = this.refresh.get(refreshToken)?.former;
    if (former) this.refresh.delete(former);
  }
}

function fromAnotherRun(refreshToken: string): Session | null {
  const [, userId, identidadId, run] = FROM_ANOTHER_RUN.exec(refreshToken) ?? [];
  if (!run || run === RUN) return null;
  return { userId: Number(userId), identidadId: identidadId ? Number(identidadId) : null };
}
