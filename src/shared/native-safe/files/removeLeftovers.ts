import { files } from '.';
import { removeNamed } from './removeNamed';

/** Where the phone's cameras, pickers and scanners put their files. */
const FOLDERS = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker', 'mlkit_docscan_ui_client'];

/**
 * Deletes the photos of people and documents that were in use when the phone ended the app, as it does when a camera
 * needs its memory. Only for the start: later somebody may hold one.
 */
export async function removeLeftovers() {
  try {
    await Promise.all(FOLDERS.map((folder) => files.removeFolder('cache', folder)));
    await removeNamed('cache', /\.(jpg|jp2|draft)$/);
    // The iPhone's scanner writes beside what is meant to last.
    await removeNamed('documents', /^DOCUMENT_SCAN_/);
  } catch {
    // What could not be deleted now goes with the next start.
  }
}
