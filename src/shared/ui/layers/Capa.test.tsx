/*
 * Checks two things about layers: that their content keeps the route it was written in, and that a
 * keyboard already open is allowed for.
 */
import { render, screen } from '@testing-library/react-native';
import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';
import { Stack } from 'expo-router/stack';
import { renderRouter } from 'expo-router/testing-library';
import { Keyboard, View } from 'react-native';

import { Text } from '../basics/Text';
import { KeyboardSpace } from '../screen/KeyboardSpace';
import { Capa } from './Capa';

function Whereabouts() {
  return <Text>{`${useRoute().name} ${useLocalSearchParams().id} ${useIsFocused()}`}</Text>;
}

it('a layer that is drawn in the window of another still knows its route', () => {
  const layout = () => (
    <>
      <Capa visible>{null}</Capa>
      <Stack />
    </>
  );
  const page = () => (
    <Capa visible>
      <Whereabouts />
    </Capa>
  );
  // The layout holds an open layer of its own, so the page's layer is the second one.
  renderRouter({ _layout: layout, 'clase/[id]': page }, { initialUrl: '/clase/7' });
  screen.getByText('clase/[id] 7 true');
});

it('makes room for a keyboard that was open before it', () => {
  // Both mocks must stand before the render. The frame ends at 800 and the keyboard begins at 500,
  // which leaves 800 - 500 = 300 to pad.
  jest.spyOn(Keyboard, 'metrics').mockReturnValue({ screenX: 0, screenY: 500, width: 390, height: 300 });
  jest.mocked((View.prototype as View).measure).mockImplementation((told) => told(0, 0, 390, 800, 0, 0));
  render(<KeyboardSpace testID="frame" />);
  expect(screen.getByTestId('frame')).toHaveStyle({ paddingBottom: 300 });
});
