import type { App } from './App';

/** Opens an address as the demo instructor. */
export async function abrirProfesor(app: App, path: string, device: Record<string, object> = {}) {
  await app.prepare({ as: 'profesor@kovri.test', device });
  await app.open(path);
}
