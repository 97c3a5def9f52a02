/*
 * Turns a vehicle's deadlines into warning banners, and leaves out those that are not yet a
 * warning or that the user has hidden. The hidden ones are kept in a store shared by the vehicles,
 * under a key made from vehicle, kind and date. Closing a banner writes to that store the day
 * until which it stays away, and the next render compares it with `hoy`.
 */
import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, touchTarget } from '@/shared/ui/theme/tokens';

import {
  claveCierre,
  cuentaAtras,
  esAviso,
  esCerrable,
  estaOculto,
  ocultoHastaAlCerrar,
  type Vencimiento,
} from '../../rules/vencimientos';
import { useAvisosVehiculoCierresStore } from '../../store';

interface AvisosVencimientoProps {
  vehiculoId: number;
  vencimientos: Vencimiento[];
  hoy: string;
}

/** A banner for each deadline that is near or past. One that is merely near can be hidden for some days. */
export function AvisosVencimiento({ vehiculoId, vencimientos, hoy }: AvisosVencimientoProps) {
  const { cierres, cerrar } = useAvisosVehiculoCierresStore();
  return vencimientos.map(({ tipo, label, femenino, estado, dias, fecha }) => {
    // The date is part of what makes the key, so a closing belongs to one deadline of one vehicle.
    const clave = claveCierre(vehiculoId, tipo, fecha);
    if (!esAviso(estado) || estaOculto(cierres, clave, hoy)) return null;
    // Must stay a six-digit hex colour: the background appends "14" to it as alpha, 0x14 of 0xff
    // or about 8 %.
    const color = estado === 'proximo' ? '#d97706' : '#b91c1c';
    return (
      <View key={tipo} style={[styles.aviso, { borderColor: color, backgroundColor: `${color}14` }]}>
        <Icono name="alert-triangle" size={18} color={color} />
        <Text strong style={[styles.texto, { color }]}>
          {`${label} ${cuentaAtras(dias, femenino)}`}
        </Text>
        {esCerrable(estado) && fecha ? (
          <BotonIcono
            icon="x"
            color={color}
            label={`Quitar el aviso de ${tipo === 'itv' ? 'ITV' : 'seguro'} por ahora`}
            accessibilityHint="Vuelve a salir en una semana o cuando sea urgente"
            onPress={() => cerrar(clave, ocultoHastaAlCerrar(hoy, fecha))}
          />
        ) : null}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  aviso: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingLeft: space.m,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  texto: { flex: 1, paddingVertical: space.xs, paddingRight: space.s },
});
