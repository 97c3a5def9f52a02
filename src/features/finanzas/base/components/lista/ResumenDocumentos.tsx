import { StyleSheet, View } from 'react-native';

import { space } from '@/shared/ui/theme/tokens';

import type { MesResumen } from '../../rules/barras';
import { BarrasMensuales } from '../cifras/BarrasMensuales';
import { Kpi } from '../cifras/Kpi';
import { type Pendiente, TarjetaPendiente } from './TarjetaPendiente';

export interface ResumenDocumentosProps {
  resumen: {
    data:
      | { ultimos_12_meses?: number | null; mes_actual?: number | null; meses?: readonly MesResumen[] | null }
      | undefined;
    isError: boolean;
    dataUpdatedAt: number;
    refetch: () => unknown;
  };
  pendiente: Pendiente;
  barras: { titulo: string; serie: 'ingresos' | 'gastos' };
}

/** The figures above the purchases or the sales. A summary that failed draws no bars: they would say "nothing". */
export function ResumenDocumentos({ resumen: { data, isError }, pendiente, barras }: ResumenDocumentosProps) {
  const cargando = !data && !isError;
  return (
    <>
      <View style={styles.kpis}>
        <Kpi etiqueta="Últimos 12 meses" valor={data?.ultimos_12_meses} cargando={cargando} />
        <Kpi etiqueta="Este mes" valor={data?.mes_actual} cargando={cargando} />
      </View>
      <TarjetaPendiente {...pendiente} cargando={cargando} />
      {data || cargando ? <BarrasMensuales {...barras} meses={data?.meses} cargando={cargando} /> : null}
    </>
  );
}

const styles = StyleSheet.create({ kpis: { flexDirection: 'row', gap: space.m } });
