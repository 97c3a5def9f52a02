import { render } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { Video } from '.';

const mockPlayer = jest.fn();

jest.mock('expo-video', () => ({ createVideoPlayer: () => mockPlayer(), VideoView: 'VideoView' }));

test.each([
  ['a picture leaves music and screen alone, and moves again', true, 'mixWithOthers', false, 2],
  ['a lesson has sound and screen to itself, and stays paused', false, 'doNotMix', true, 1],
])('%s when the app returns', (_case, picture, audioMixingMode, keepScreenOnWhilePlaying, plays) => {
  // As an iPhone makes it.
  const player = {
    audioMixingMode: 'doNotMix',
    keepScreenOnWhilePlaying: true,
    play: jest.fn(),
    release() {},
  };
  mockPlayer.mockReturnValue(player);
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
  render(<Video source="clip.mp4" picture={picture} />);
  for (const [, listener] of listen.mock.calls) listener('active');
  expect(player).toMatchObject({ audioMixingMode, keepScreenOnWhilePlaying });
  expect(player.play).toHaveBeenCalledTimes(plays);
});
