import type { User } from '@/shared/session/records';

/** Human resources are opened by "personal": there is no module "rrhh". */
export type Modulo = 'autoescuela' | 'formacion' | 'gestoria' | 'personal';

export type ConPermisos = Pick<User, 'role' | 'permisos'> | null | undefined;

export const isSuperadmin = (user: ConPermisos) =>
  user?.role === 'superadmin' || (user?.permisos ?? []).includes('*');

/** A permission inside a module ("personal.nominas") opens the module. This only hides things: the platform decides. */
export const canModule = (user: ConPermisos, modulo: Modulo) =>
  isSuperadmin(user) ||
  (user?.permisos ?? []).some((permiso) => permiso === modulo || permiso.startsWith(`${modulo}.`));
