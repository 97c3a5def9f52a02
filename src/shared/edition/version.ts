import { appConfig } from '@/shared/native-safe/app-config';
import { runningBundle, updates } from '@/shared/native-safe/updates';

import { BRAND, FLAVOR } from './running';
import { resolveAppVersion } from './versions';

const two = (part: number) => String(part).padStart(2, '0');

interface Bundle {
  isEmbeddedLaunch: boolean;
  updateId?: string | null;
  createdAt?: Date | null;
}

/** Names a script bundle: "APK" for the one inside the package, else the update's first group and its day. */
export function formatBundleTag({ isEmbeddedLaunch, updateId, createdAt }: Bundle) {
  if (isEmbeddedLaunch || !updateId) return 'APK';
  const tag = `OTA ${updateId.split('-')[0]}`;
  if (!createdAt) return tag;
  const day = [createdAt.getDate(), createdAt.getMonth() + 1, createdAt.getFullYear() % 100];
  return `${tag} · ${day.map(two).join('/')}`;
}

export function formatFechaBundle(date: Date | null | undefined) {
  if (!date) return null;
  const day = `${two(date.getDate())}/${two(date.getMonth() + 1)}/${date.getFullYear()}`;
  return `${day} ${two(date.getHours())}:${two(date.getMinutes())}`;
}

/** The running app as its settings and the account sheet describe it. */
export interface VersionApp {
  nombre: string;
  version: string;
  /** Of the installed package. */
  versionApk: string | null;
  bundleTag: string;
  esOta: boolean;
  actualizadoEl: string | null;
  runtime: string | null;
  canal: string | null;
}

function versionOfEdition() {
  try {
    return resolveAppVersion(BRAND, FLAVOR);
  } catch {
    return appConfig.version ?? '';
  }
}

export function leerVersionApp(): VersionApp {
  const { isEmbeddedLaunch, updateId, createdAt, runtimeVersion, channel } = runningBundle;
  return {
    nombre: appConfig.name ?? 'TESK',
    version: versionOfEdition(),
    versionApk: appConfig.version ?? null,
    bundleTag: formatBundleTag(runningBundle),
    esOta: !isEmbeddedLaunch && Boolean(updateId),
    actualizadoEl: isEmbeddedLaunch ? null : formatFechaBundle(createdAt),
    runtime: runtimeVersion,
    canal: channel,
  };
}

export const formatVersionLinea = ({ nombre, version, bundleTag }: VersionApp) =>
  `${nombre} ${version} · ${bundleTag}`;

interface BusquedaActualizacion {
  estado: 'no_disponible' | 'al_dia' | 'descargada' | 'error';
  detalle?: string;
}

/** Looks for a newer script bundle and downloads it; whoever asked decides when the app restarts with it. */
export async function buscarActualizacion(): Promise<BusquedaActualizacion> {
  if (!updates.enabled) return { estado: 'no_disponible' };
  try {
    if (!(await updates.check())) return { estado: 'al_dia' };
    await updates.download();
    return { estado: 'descargada' };
  } catch (error) {
    return { estado: 'error', detalle: error instanceof Error ? error.message : String(error) };
  }
}
