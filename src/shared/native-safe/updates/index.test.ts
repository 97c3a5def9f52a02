import { updates } from '.';

const mockCheck = jest.fn();

jest.mock('expo-updates', () => ({ checkForUpdateAsync: () => mockCheck() }));

test.each([
  ['a newer bundle', { isAvailable: true, isRollBackToEmbedded: false }, true],
  ['a withdrawn bundle', { isAvailable: false, isRollBackToEmbedded: true }, true],
  ['no news', { isAvailable: false, isRollBackToEmbedded: false }, false],
])('whether there is something to fetch after %s', async (_case, answer, found) => {
  mockCheck.mockResolvedValue(answer);
  expect(await updates.check()).toBe(found);
});
