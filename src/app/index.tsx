/*
 * Renders a single plain text and reads no session or params.
 */
import { Text } from 'react-native';

export default function Inicio() {
  return <Text>Kovri</Text>;
}
