import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { euros } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { Campo } from '@/shared/ui/forms/Campo';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';
import { space } from '@/shared/ui/theme/tokens';

import type { CuentaAElegir } from '../../hooks/useCuentaElegida';
import { type DatosMovimiento, useFormularioMovimiento } from '../../hooks/useFormularioMovimiento';
import { AvisosMovimiento } from './AvisosMovimiento';
import { ElegirCuenta } from './ElegirCuenta';

const TEXTOS = {
  cobro: { importe: 'Importe del cobro', parcial: 'Cobro parcial', confirmar: 'Confirmar cobro' },
  pago: { importe: 'Importe del pago', parcial: 'Pago parcial', confirmar: 'Confirmar pago' },
};

export interface HojaMovimientoProps extends Omit<DatosMovimiento, 'cuenta'> {
  titulo: string;
  verbo: keyof typeof TEXTOS;
  fechaMinima?: string | null;
  eleccion: CuentaAElegir;
}

/** What `MovimientoSheet` shows. */
export function HojaMovimiento({ titulo, verbo, fechaMinima, eleccion, ...datos }: HojaMovimientoProps) {
  const formulario = useFormularioMovimiento({ ...datos, cuenta: eleccion.cuenta });
  const { validacion, resto, ocupado, cambiar } = formulario;
  const { fontScale } = useWindowDimensions();
  const textos = TEXTOS[verbo];
  const importe = validacion.ok ? euros(validacion.importe) : null;
  const motivo = validacion.ok ? undefined : validacion.motivo;

  return (
    <Hoja
      visible={datos.visible}
      onClose={datos.onClose}
      loading={ocupado}
      title={titulo}
      subtitle={`Pendiente: ${euros(formulario.pendiente)}`}
      tall
      footer={
        <>
          <AvisosMovimiento fallo={formulario.fallo} duda={datos.duda} />
          <Button
            size="lg"
            icon="check"
            loading={ocupado && 'icon'}
            disabled={!formulario.puedeConfirmar}
            accessibilityLabel={importe ? `${textos.confirmar} de ${importe}` : textos.confirmar}
            accessibilityHint={motivo}
            onPress={formulario.confirmar}
          >
            {importe ? `Confirmar ${importe}` : 'Confirmar'}
          </Button>
          <MotivoApagado motivo={motivo} />
        </>
      }
    >
      <View style={styles.campos}>
        <View style={[styles.importe, { flexBasis: 104 * fontScale }]}>
          <Campo
            label="Importe"
            accessibilityLabel={textos.importe}
            value={formulario.texto}
            onChangeText={(texto) => cambiar({ texto })}
            editable={!ocupado}
            keyboardType="decimal-pad"
            selectTextOnFocus
            placeholder="0,00"
            style={styles.cifras}
            right={<Text tone="muted">€</Text>}
          />
        </View>
        <View style={[styles.fecha, { flexBasis: 176 * fontScale }]}>
          <FechaPicker
            label="Fecha"
            numerica
            value={formulario.fecha}
            onChange={(fecha) => cambiar({ fecha })}
            maxHoy
            minFecha={fechaMinima?.slice(0, 10)}
            disabled={ocupado}
          />
        </View>
      </View>
      {resto > 0 ? (
        <Text variant="caption" tone="warning" figures>
          {`${textos.parcial}: quedarán ${euros(resto)}`}
        </Text>
      ) : null}
      <ElegirCuenta eleccion={eleccion} disabled={ocupado} />
    </Hoja>
  );
}

const styles = StyleSheet.create({
  campos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  importe: { flexGrow: 3 },
  // On a narrow phone the date leaves just room for an amount of four figures and its cents.
  cifras: { paddingLeft: space.s, paddingRight: 0 },
  fecha: { flexGrow: 1 },
});
