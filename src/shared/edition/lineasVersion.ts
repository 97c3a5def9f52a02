/*
 * Turns the version facts of the app into three Spanish texts: its name, where its code comes from
 * and its package.
 */
import type { VersionApp } from './version';
import { unir } from '@/shared/format/texto';

/** What the office wants to hear when it asks which version somebody has. */
export function lineasVersion(app: VersionApp) {
  const { nombre, version, versionApk, bundleTag, esOta, actualizadoEl, runtime, canal } = app;
  // Only what precedes the first ' · ' of the tag is shown.
  const ota = `Actualizada por OTA${actualizadoEl ? ` el ${actualizadoEl}` : ''} · ${bundleTag.split(' · ')[0]}`;
  // The APK's version appears only when it differs from `version`.
  return {
    titulo: `${nombre} ${version}`,
    origen: esOta ? ota : 'Código de fábrica (APK), sin actualizaciones aplicadas',
    paquete: unir(
      versionApk && versionApk !== version && `APK ${versionApk}`,
      runtime && `runtime ${runtime}`,
      canal && `canal ${canal}`,
    ),
  };
}
