import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';

const usos = new Map<string, number>();

/**
 * Keeps a camera's or a scanner's files until the returned function is called. The last one to let go of a file deletes
 * it: a sheet may close, or take another photo, while an upload still reads the former one.
 */
export function retenerFotos(uris: string[]) {
  for (const uri of uris) usos.set(uri, (usos.get(uri) ?? 0) + 1);
  // A task later: an effect lets go of its files just before it takes them again.
  return () =>
    void setTimeout(() => {
      for (const uri of uris) {
        const quedan = usos.get(uri)! - 1;
        usos.set(uri, quedan);
        if (quedan > 0) continue;
        usos.delete(uri);
        deleteTemporary(uri);
      }
    });
}

/** Keeps the files while a request that reads them runs. */
export const conFotos = <Resultado>(uris: string[], peticion: Promise<Resultado>) =>
  peticion.finally(retenerFotos(uris));
