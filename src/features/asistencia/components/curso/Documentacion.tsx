/*
 * Shows what the report query knows and opens the scan button only when its append flag can be
 * relied on. A report already known keeps the button enabled through a refetch or a failed one,
 * since its pages are then added. A cached "there is none" counts only while nothing is being
 * fetched and the last query did not fail, so {exists: false} during a refetch leaves the button
 * disabled.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import type { useInforme } from '../../queries';
import { ScanButton } from './ScanButton';

interface DocumentacionProps {
  cursoId: number;
  informe: ReturnType<typeof useInforme>;
  onSuccess: () => void;
}

/** The course's inspection report, and the button that scans it. */
export function Documentacion({ cursoId, informe, onSuccess }: DocumentacionProps) {
  const { data, isError, isFetching, refetch } = informe;
  // Pages that are not added replace the report: only a fresh "there is none" allows that.
  const seSabe = data !== undefined && (data.exists || !(isError || isFetching));
  // Rendered only inside the warning. It follows isFetching, so it also shows progress for a
  // refetch that was started elsewhere.
  const reintentar = (
    <Button variant="ghost" size="sm" loading={isFetching} onPress={() => void refetch()}>
      Reintentar
    </Button>
  );
  return (
    <Card style={styles.card}>
      <TituloSeccion>Documentacion</TituloSeccion>
      {data?.exists ? (
        <LineaAviso tone="success">{`Informe de inspeccion (${data.pageCount} pag.)`}</LineaAviso>
      ) : null}
      {isError ? (
        <LineaAviso tone="warning" right={reintentar}>
          No se pudo consultar el informe.
        </LineaAviso>
      ) : null}
      <ScanButton cursoId={cursoId} append={data?.exists} disabled={!seSabe} onSuccess={onSuccess} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: space.m } });
