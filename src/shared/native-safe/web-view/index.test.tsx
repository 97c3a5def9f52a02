import { render, screen } from '@testing-library/react-native';

import { WebPage } from '.';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test("an iPhone loads the app's own page however it spells its address, and nothing after it", () => {
  render(<WebPage source={{ html: '<p></p>', baseUrl: 'https://Autoescuela.example:443/' }} label="DNI" />);
  const mayLoad = (url: string) => screen.root.props.onShouldStartLoadWithRequest({ url });
  const [own, other] = ['https://autoescuela.example/', 'https://autoescuela.example/otra'];
  expect(['about:blank', own, other, own].map(mayLoad)).toEqual([true, true, false, true]);
});
