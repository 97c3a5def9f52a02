/**
 * Checks that location and card reading answer no, without a permission call to the phone, unless
 * the edition's extras switch them on. Each case sets both flags alike and loads the modules anew.
 */
const mockExtra: Record<string, boolean> = {};
const mockPermission = jest.fn(async () => ({ granted: true }));

jest.mock('./app-config', () => ({ appConfig: { extra: mockExtra } }));
jest.mock('expo-task-manager', () => ({}));
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: mockPermission,
  requestForegroundPermissionsAsync: mockPermission,
  requestBackgroundPermissionsAsync: mockPermission,
}));
jest.mock('react-native-nfc-manager', () => ({ isSupported: async () => true, NfcAdapter: {}, NfcTech: {} }));

test.each([true, false])(
  'position and card chip are touched only with their usage texts: %s',
  async (has) => {
    jest.resetModules();
    mockPermission.mockClear();
    // The flags are written into the object that the mocked config hands out, before the modules
    // load, so they count even if read at import.
    Object.assign(mockExtra, { asksForLocation: has, readsCards: has });
    const { location, backgroundLocation } = jest.requireActual<typeof import('./location')>('./location');
    const { nfcManager } = jest.requireActual<typeof import('./nfc-manager')>('./nfc-manager');

    const answers = [location.allowed(), location.ask(), backgroundLocation.ask(), nfcManager.isSupported()];
    expect(await Promise.all(answers)).toEqual([has, has, has, has]);
    // The three calls come from the location functions together; the card chip has a mock of its
    // own and is not counted.
    expect(mockPermission).toHaveBeenCalledTimes(has ? 3 : 0);
  },
);
