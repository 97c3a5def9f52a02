/*
 * Shows composite pieces with sample data: a search box, a section title, data rows, switches,
 * notices, icons from other sets and a block under its own accent. Its state is the search text
 * and one boolean; the text is echoed through a debounced copy, and the rest is fixed.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useDebounced } from '@/shared/hooks/useDebounced';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Accent } from '@/shared/ui/theme/Accent';
import { space, tone } from '@/shared/ui/theme/tokens';

/**
 * Defined once outside the component, since nothing in it depends on props or state. The 'as
 * const' keeps the literal types that the style of View requires.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s } as const;

/**
 * The data rows differ in a few props at a time: strong, divider, a badge as value, and stacked.
 * The first has no divider because no row stands above it. The icon 'mci:no-existe' is there to
 * try the fallback, 'circle'.
 */
export function Piezas() {
  const [texto, setTexto] = useState('');
  // Drives two switches, one under the default accent and one inside Accent. Flipping either moves
  // both, so their colours can be compared in the same state.
  const [avisar, setAvisar] = useState(true);
  // Lags behind texto, so the field follows the typing at once while the echoed line waits. After
  // the field is cleared, the line goes away only when this copy becomes empty too.
  const buscado = useDebounced(texto);
  return (
    <>
      <Buscador placeholder="Buscar alumno" value={texto} onChangeText={setTexto} />
      {buscado ? <Text tone="muted">Buscando «{buscado}»</Text> : null}
      <TituloSeccion
        right={
          <Button variant="ghost" size="sm">
            Ver ficha
          </Button>
        }
      >
        Vehículo
      </TituloSeccion>
      <Card variant="outlined">
        <FilaDato icon="material:directions-car" label="Matrícula" value="1234 BCD" strong />
        <FilaDato divider label="Taller" value="Talleres Hermanos Fernández de la Vega" />
        <FilaDato
          divider
          label="ITV"
          value={
            <Insignia color={tone.warning} background={tone.warningSoft}>
              En 12 días
            </Insignia>
          }
        />
        <FilaDato divider stacked label="Notas" value="El embrague patina en frío." />
      </Card>
      <Card variant="elevated">
        <FilaInterruptor label="Avisar al alumno" help="Por WhatsApp" value={avisar} onChange={setAvisar} />
      </Card>
      {(['info', 'muted', 'success', 'warning'] as const).map((one) => (
        <LineaAviso key={one} tone={one}>
          La clase se enviará cuando vuelva la cobertura.
        </LineaAviso>
      ))}
      <LineaAviso tone="danger" title="Seguro vencido">
        Caducó el 3 de marzo.
      </LineaAviso>
      <View style={row}>
        <Icono name="material:two-wheeler" size={28} />
        <Icono name="mci:car-side" size={28} />
        <Icono name="mci:no-existe" fallback="circle" size={28} />
      </View>
      <Accent value="#0f766e">
        <View style={row}>
          <Button icon="mci:whatsapp">Con acento</Button>
          <Button variant="outline">Con acento</Button>
        </View>
        <FilaInterruptor label="Con acento" value={avisar} onChange={setAvisar} />
      </Accent>
    </>
  );
}
