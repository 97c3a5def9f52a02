import { replaceSeguro } from './replaceSeguro';

beforeEach(() => jest.useFakeTimers());

it('tries nine times while the navigation is missing, and ends quietly', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const replace = jest.fn(() => {
    throw new Error('Attempted to navigate before mounting the Root Layout component.');
  });
  replaceSeguro({ replace }, '/');
  jest.advanceTimersByTime(479);
  expect(replace).toHaveBeenCalledTimes(8);
  jest.advanceTimersByTime(10_000);
  expect([replace.mock.calls.length, warn.mock.calls.length]).toEqual([9, 1]);
});

it('passes on any other error at once', () => {
  const replace = jest.fn(() => {
    throw new Error('No such route');
  });
  expect(() => replaceSeguro({ replace }, '/')).toThrow('No such route');
});
