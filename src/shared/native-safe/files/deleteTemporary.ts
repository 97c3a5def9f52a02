import { files } from '.';

/**
 * Deletes pictures that have served: photos of people and documents do not stay on the phone. Nobody waits for it,
 * and a file that is gone already, or that cannot be deleted, is nobody's concern.
 */
export function deleteTemporary(...uris: (string | null | undefined)[]) {
  for (const uri of uris) if (uri) files.remove(uri).catch(() => {});
}
