/*
 * Tries the date picker plain, numeric, disabled and limited, and then inside a sheet. The first
 * three pickers share one value, so a choice in either enabled one also shows in the disabled one
 * and in the text below.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { space } from '@/shared/ui/theme/tokens';

import { HojaPago } from './HojaPago';

export function Fechas() {
  const [fecha, setFecha] = useState('2026-02-05');
  // Kept apart from fecha so that the limited picker starts without a date.
  const [limitada, setLimitada] = useState('');
  // Feeds both CadaApertura and HojaPago, which must agree on whether the sheet is open.
  const [abierta, setAbierta] = useState(false);
  return (
    <View style={{ gap: space.l }}>
      <FechaPicker value={fecha} onChange={setFecha} />
      <FechaPicker value={fecha} onChange={setFecha} numerica />
      <FechaPicker value={fecha} onChange={setFecha} disabled />
      <FechaPicker value={limitada} onChange={setLimitada} maxHoy minFecha="2026-03-02" />
      <Text>Elegida: {fecha}</Text>
      <Button variant="outline" onPress={() => setAbierta(true)}>
        Fecha en una hoja
      </Button>
      <CadaApertura visible={abierta}>
        <HojaPago visible={abierta} onClose={() => setAbierta(false)} />
      </CadaApertura>
    </View>
  );
}
