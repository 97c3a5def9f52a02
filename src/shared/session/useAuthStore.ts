import * as v from 'valibot';
import { create } from 'zustand';

import { api } from '@/shared/api';
import { ApiError, isApiError, isRefusal } from '@/shared/api/ApiError';
import { ENV } from '@/shared/api/env';
import { connectSession, refreshSessionOnce } from '@/shared/api/session';
import { secureStore } from '@/shared/native-safe/secure-store';
import { forgetSession } from '@/shared/query/forgetSession';
import { persisted } from '@/shared/storage/persisted';
import { asValues } from '@/shared/storage/values';

import { forgetFormerInstallation } from './formerInstallation';
import { startCleanups } from './logoutCleanups';
import {
  type IdentidadActiva,
  identidadSchema,
  type User,
  userSchema,
  validateAuthResponse,
  validateAuthTokens,
} from './records';
import { seleccionDe } from './seleccion';

const BIOMETRIC_COPY = 'biometric_refresh';

interface Session {
  user: User | null;
  accessToken: string | null;
  refreshToken: string | null;
  isAuthenticated: boolean;
  isBiometricEnabled: boolean;
  identidadActiva: IdentidadActiva | null;
  /** The identity to which the platform has agreed last. The tokens are hers, whatever was chosen since. */
  identidadAceptada: IdentidadActiva | null;
  /** The platform has yet to be told of the active identity (see `elegirIdentidad`). */
  seleccionDebida: boolean;
  /** The platform refused the last identity that it was told of. Forgotten with the end of the app. */
  seleccionRechazada: boolean;
}

interface AuthState extends Session {
  /** The stored session has been read, or cannot be: before that, nothing here decides where a person belongs. */
  restored: boolean;
  /** A sign-in or a registration is running. */
  isLoading: boolean;

  login(credentials: { email: string; password: string }): Promise<void>;
  loginWithGoogle(idToken: string): Promise<void>;
  /** Gives whether the account is new. */
  register(email: string, password: string): Promise<boolean>;
  registerWithGoogle(idToken: string): Promise<boolean>;
  selectIdentidad(identidadId: number): Promise<void>;
  refreshSession(): Promise<void>;
  checkSession(): Promise<boolean>;
  setTokens(accessToken: string, refreshToken: string): void;
  setIdentidadActiva(identidad: IdentidadActiva | null): void;
  enableBiometric(): Promise<void>;
  disableBiometric(): void;
  logout(): void;
}

const NOBODY: Session = {
  user: null,
  accessToken: null,
  refreshToken: null,
  isAuthenticated: false,
  isBiometricEnabled: false,
  identidadActiva: null,
  identidadAceptada: null,
  seleccionDebida: false,
  seleccionRechazada: false,
};

// Changes whenever somebody signs in or out, or begins to work as another identity. What was asked before that, and is
// answered after it, comes too late.
let holder = 0;
let person = 0;

const forgetBiometricCopy = () => void secureStore.remove(BIOMETRIC_COPY).catch(() => {});

export const useAuthStore = create<AuthState>()((set, get) => {
  /** New tokens are those of no identity: one that outlives them is selected again before anything is sent. */
  const unselected = () => ({ identidadAceptada: null, seleccionDebida: get().identidadActiva !== null });

  async function signIn(path: string, body: object) {
    set({ isLoading: true });
    try {
      const { data } = await api.post(path, body);
      const session = validateAuthResponse(data);
      // Whoever was here before leaves nothing behind: no papers, no fingerprint, no identity.
      const former = get().user;
      if (former && former.id !== session.user.id) get().logout();
      holder += 1;
      forgetSession();
      set({ ...session, isAuthenticated: true, ...unselected() });
      return (data as { esNuevo?: unknown }).esNuevo === true;
    } finally {
      set({ isLoading: false });
    }
  }

  return {
    ...NOBODY,
    restored: false,
    isLoading: false,

    async login(credentials) {
      await signIn('/mobile/auth/login', { tenantId: ENV.TENANT_ID, ...credentials });
    },
    async loginWithGoogle(idToken) {
      await signIn('/mobile/auth/google', { idToken });
    },
    register: (email, password) => signIn('/mobile/auth/register', { metodo: 'password', email, password }),
    registerWithGoogle: (idToken) => signIn('/mobile/auth/register', { metodo: 'google', idToken }),

    async selectIdentidad(identidadId) {
      const asked = holder;
      const { data } = await api.post('/mobile/auth/select-identidad', { identidadId });
      const { user, ...tokens } = validateAuthResponse(data);
      if (asked !== holder) throw new ApiError('La sesión ha cambiado', null, { sessionFailed: true });
      holder += 1;
      set({ ...tokens, user: { ...get().user, ...user }, isAuthenticated: true });
    },

    async refreshSession() {
      const { refreshToken } = get();
      if (!refreshToken) throw new Error('No refresh token available');
      const asked = holder;
      try {
        const { data } = await api.post('/mobile/auth/refresh', { refreshToken });
        const tokens = validateAuthTokens(data);
        if (asked === holder) set({ ...tokens, isAuthenticated: true });
      } catch (error) {
        const refused = isApiError(error) && [401, 403, 404].includes(error.status ?? 0);
        if (refused && asked === holder) get().logout();
        throw error;
      }
    },

    async checkSession() {
      if (!get().refreshToken) return false;
      try {
        await refreshSessionOnce();
      } catch (error) {
        // Without coverage, or while the platform is down, the stored person goes on with what the phone holds: only a
        // refusal ends that.
        const { accessToken, user, identidadActiva } = get();
        if (!accessToken)
          set({ isAuthenticated: !isRefusal(error) && user !== null && identidadActiva !== null });
      }
      return get().isAuthenticated;
    },

    setTokens(accessToken, refreshToken) {
      holder += 1;
      set({ accessToken, refreshToken, isAuthenticated: true, ...unselected() });
    },
    setIdentidadActiva: (identidadActiva) => set({ identidadActiva }),

    async enableBiometric() {
      const { refreshToken } = get();
      if (!refreshToken) throw new Error('No session to protect with biometric');
      await secureStore.write(BIOMETRIC_COPY, refreshToken, { ownerOnly: true });
      set({ isBiometricEnabled: true });
    },
    disableBiometric() {
      forgetBiometricCopy();
      set({ isBiometricEnabled: false });
    },

    logout() {
      startCleanups(get().accessToken);
      forgetBiometricCopy();
      holder += 1;
      person += 1;
      forgetSession();
      set(NOBODY);
    },
  };
});

export const { elegirIdentidad, identidadAcordada, onIdentidadRechazada } = seleccionDe(useAuthStore);

const SESSION = 'auth-storage';
const SELECTION = 'auth-seleccion';

const storage = asValues({
  getItem: (key) =>
    forgetFormerInstallation(SESSION, SELECTION, BIOMETRIC_COPY).then(() => secureStore.read(key)),
  setItem: secureStore.write,
});

const stored = persisted(useAuthStore, {
  name: SESSION,
  storage,
  fields: {
    refreshToken: v.nullable(v.string()),
    user: v.nullable(userSchema),
    isBiometricEnabled: v.boolean(),
    identidadActiva: v.nullable(identidadSchema),
  },
  // Whoever has signed in since takes nothing of the person before.
  merge: (stored, early) => (early.refreshToken ? {} : stored),
  // Nobody can sign in again on a phone that would neither read the old session nor take a new one.
  replaceUnreadable: true,
});

const storedSelection = persisted(useAuthStore, {
  name: SELECTION,
  // Its tokens first: the app may end between the two, and would then write as the former identity.
  storage: { ...storage, setItem: (key, value) => stored.saved().then(() => storage.setItem(key, value)) },
  fields: { identidadAceptada: v.nullable(identidadSchema) },
  merge: (stored, early) => (early.identidadAceptada ? {} : stored),
  replaceUnreadable: true,
});

const restored = Promise.allSettled([stored.restored(), storedSelection.restored()]).then(() => {
  // The app may have ended between the choice of an identity and the platform's answer.
  const { identidadActiva, identidadAceptada, accessToken } = useAuthStore.getState();
  const owed = !accessToken && identidadActiva !== null && identidadActiva.id !== identidadAceptada?.id;
  useAuthStore.setState(owed ? { restored: true, seleccionDebida: true } : { restored: true });
});

connectSession({
  accessToken: () => useAuthStore.getState().accessToken,
  canRefresh: () => useAuthStore.getState().refreshToken !== null,
  holder: () => holder,
  person: () => person,
  restored: () => restored,
  refreshSession: () => useAuthStore.getState().refreshSession(),
  identityAgreed: identidadAcordada,
});
