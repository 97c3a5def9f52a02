import { Platform } from 'react-native';

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Opens a picker or scanner of the phone's own. An iPhone shows one window after another: what opens while a sheet is
 * leaving goes with it, and these tell their result while they still slide away, when no sheet can open yet.
 */
export async function inOwnWindow<T>(open: () => Promise<T>): Promise<T> {
  if (Platform.OS !== 'ios') return open();
  await wait(100);
  try {
    return await open();
  } finally {
    await wait(600);
  }
}
