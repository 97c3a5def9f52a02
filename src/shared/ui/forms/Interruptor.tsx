import { Switch } from 'react-native';

import { useAccent } from '../theme/Accent';
import { slate, tone } from '../theme/tokens';
import { useApagado } from './Quieto';

interface InterruptorProps {
  /** For a screen reader. */
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Its colour while it is on, when that is not the area's accent. */
  accent?: string;
}

// A browser would paint the knob of a switch that is on in a green of its own.
const KNOB = { thumbColor: tone.white, activeThumbColor: tone.white };

/** A switch without words. With them it is a `FilaInterruptor`. */
export function Interruptor({ label, value, onChange, disabled, accent }: InterruptorProps) {
  const on = useAccent(accent);
  return (
    <Switch
      {...KNOB}
      accessibilityLabel={label}
      value={value}
      onValueChange={onChange}
      disabled={useApagado(disabled)}
      trackColor={{ false: slate[300], true: on }}
      ios_backgroundColor={slate[300]}
    />
  );
}
