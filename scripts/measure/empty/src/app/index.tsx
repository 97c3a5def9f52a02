import { Text } from 'react-native';

/** What the stack alone weighs: the app's login screen is measured beside this one. */
export default function Empty() {
  return <Text>Iniciar sesión</Text>;
}
