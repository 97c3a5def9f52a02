import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { masterPaneWidth } from '../theme/breakpoints';

interface SplitViewProps {
  /** What `useMasterDetailMode` gives. */
  mode: 'stack' | 'split';
  master: ReactNode;
  detail: ReactNode;
  masterWidth?: number;
}

/** A list, and beside it in a wide window the item that is selected. The list keeps its state when the window turns. */
export function SplitView({ mode, master, detail, masterWidth = masterPaneWidth }: SplitViewProps) {
  const split = mode !== 'stack';
  return (
    <View style={styles.row}>
      <View style={split ? { width: masterWidth } : styles.rest}>{master}</View>
      {split ? (
        <>
          <View style={styles.divider} />
          <View style={styles.rest}>{detail}</View>
        </>
      ) : null}
    </View>
  );
}

export default SplitView;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: '#E5E7EB' },
  rest: { flex: 1, minWidth: 0 },
});
