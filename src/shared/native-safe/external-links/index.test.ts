/*
 * Shows that a rejected question about an address counts as a no and does not reach the caller as
 * an error.
 */
import { Linking } from 'react-native';

import { externalLinks } from '.';

test('an address about which an iPhone refuses to be asked cannot be opened', async () => {
  jest
    .mocked(Linking.canOpenURL)
    .mockRejectedValueOnce(new Error('Add market to LSApplicationQueriesSchemes'));
  expect(await externalLinks.canOpen('market://details?id=com.pumo.pro')).toBe(false);
});
