/*
 * Draws the home tab from two sources: useSociedad for the company and useInicio for the figures
 * of the chosen period. The choice lives in usePeriodoInicio; picking a chip changes it, and with
 * it the arguments of useInicio. The same answer feeds the result card, the pending list and the
 * monthly bars, so they load and fail together. The shortcuts below the card depend only on
 * whether capture and writing are available.
 */
import { StyleSheet } from 'react-native';

import { hoyMadrid } from '@/shared/format/diasContables';
import { aniosElegibles, etiquetaChip, textoRango } from '@/shared/format/periodos';
import { juntar } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { useIr } from '@/shared/navigation/useIr';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space } from '@/shared/ui/theme/tokens';

import { BarrasMensuales } from '../components/cifras/BarrasMensuales';
import { KpiCard } from '../components/cifras/KpiCard';
import { PendientesList } from '../components/inicio/PendientesList';
import { Acceso, Accesos } from '../components/kit/Acceso';
import { PeriodoChips } from '../components/kit/PeriodoChips';
import { SinConexionBanner } from '../components/SinConexionBanner';
import { useCapturaDisponible, useEscrituraDisponible } from '../hooks/useDisponible';
import { useInicio } from '../hooks/useInicio';
import { usePeriodoInicio } from '../hooks/usePeriodoInicio';
import { useSociedad } from '../hooks/useSociedad';
import { mensajeDeError } from '../rules/errores';
import { destinoPendiente } from '../rules/pendientes';
import { FINANCE_COMPRA_NUEVA, FINANCE_ESCANER } from '../rules/rutas';

/** How the company in use stands: the result of a period, the work that waits, and twelve months. */
export function InicioScreen() {
  const ir = useIr();
  // This day is shared by the stored period, the years on offer and the labels, so they agree on
  // which year is the current one.
  const hoy = hoyMadrid(new Date(useAhora()));
  // This time is only the fallback of the banner: while useInicio has no load time of its own,
  // `||` takes the one of the company.
  const { sociedad, dataUpdatedAt } = useSociedad();
  const captura = useCapturaDisponible();
  const escritura = useEscrituraDisponible();
  // `periodo` and `anio` have already been settled against `hoy`, and are passed on together;
  // `elegir` goes straight to the chips.
  const [{ periodo, anio }, elegir] = usePeriodoInicio(hoy);
  const inicio = useInicio(periodo, anio);
  // Pulling down reloads the figures of useInicio, not the list of companies.
  const { refreshing, onRefresh } = useRecarga(inicio);

  const { data, isError, error } = inicio;
  // An error and earlier data can coexist. With an error alone, the card gives way to a retry and
  // the bars disappear; with both, the old figures stay under a warning; with neither, card and
  // bars show that they are loading.
  const fallido = isError && !data;
  // The range needs both ends, so it is null while loading or if either is missing, and the
  // subtitle is then built from the period's label alone.
  const rango = data?.desde && data.hasta ? textoRango({ desde: data.desde, hasta: data.hasta }, hoy) : null;
  // Before there is a company, the list of its years is undefined and the chips depend on `hoy`
  // alone.
  const anios = aniosElegibles(
    sociedad?.ejercicios.map((ejercicio) => ejercicio.anio),
    hoy,
  );

  return (
    <>
      <SinConexionBanner dataUpdatedAt={inicio.dataUpdatedAt || dataUpdatedAt} />
      <Pantalla
        background={slate[100]}
        contentStyle={styles.contenido}
        refreshControl={<Recarga refreshing={refreshing} onRefresh={() => void onRefresh()} />}
      >
        <PeriodoChips periodo={periodo} anio={anio} anios={anios} onChange={elegir} />
        {fallido ? (
          <Card padding="none">
            <ErrorCarga icon="alert-circle" title={mensajeDeError(error)} onRetry={inicio.refetch} />
          </Card>
        ) : (
          <KpiCard
            kpi={data?.kpi}
            cargando={!data}
            subtitulo={juntar(' · ', etiquetaChip(periodo, anio, hoy), rango)}
          />
        )}
        {isError && data ? (
          <LineaAviso tone="warning">{`${mensajeDeError(error)} Se enseñan los últimos datos.`}</LineaAviso>
        ) : null}
        <Accesos>
          <Acceso
            icono="camera"
            texto="Escanear"
            detalle="Factura de proveedor"
            {...captura}
            onPress={() => ir(FINANCE_ESCANER)}
          />
          <Acceso
            icono="edit-3"
            texto="Compra"
            detalle="Registrar a mano"
            {...escritura}
            onPress={() => ir(FINANCE_COMPRA_NUEVA)}
          />
        </Accesos>
        <PendientesList pendientes={data?.pendientes} onAbrir={(clave) => ir(destinoPendiente(clave))} />
        {fallido ? null : <BarrasMensuales meses={data?.meses} cargando={!data} />}
        {sociedad ? (
          <Text variant="caption" tone="muted" style={styles.pie}>
            {juntar(' · ', sociedad.nombre, sociedad.cif)}
          </Text>
        ) : null}
      </Pantalla>
    </>
  );
}

const styles = StyleSheet.create({
  contenido: { gap: space.m, paddingTop: space.m },
  pie: { marginTop: space.xs, textAlign: 'center' },
});
