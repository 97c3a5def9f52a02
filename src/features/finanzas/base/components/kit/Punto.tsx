import { StyleSheet, View } from 'react-native';

/** The dot before a chosen option or the name of a series. */
export const Punto = ({ color }: { color: string }) => (
  <View style={[styles.punto, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({ punto: { width: 8, height: 8, borderRadius: 4 } });
