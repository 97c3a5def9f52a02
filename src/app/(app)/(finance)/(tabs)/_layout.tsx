import { Tabs } from 'expo-router';

export const unstable_settings = { initialRouteName: 'panel' };

export default function FinanceTabsLayout() {
  return <Tabs />;
}
