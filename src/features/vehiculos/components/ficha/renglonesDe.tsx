/*
 * Turns a history into a flat run of list lines, so that several histories can be joined in one
 * list. The title comes first, then at most one status line, then the entries. The status depends
 * on both the query and the entries already held: old entries stay in view when a refresh fails.
 */
import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { Seccion } from '../../rules/resumenUltimos';

/** A line of the record's list. A section's title has the section as its key. */
export interface Renglon {
  /**
   * Built from the section, so it stays unique when the lines of different sections are joined.
   */
  key: string;
  /** Lines of one kind take each other's place when the list scrolls. */
  tipo: string;
  node: ReactElement;
}

interface Historial<Apunte> {
  seccion: Seccion;
  titulo: string;
  /** At the right of the title. */
  nota?: string | null;
  /**
   * The part of a query that is used here; refetch also serves as the retry action.
   */
  consulta: { isError: boolean; isFetching: boolean; refetch: () => unknown };
  /**
   * Undefined means that nothing has loaded yet; an empty array means loaded with no entries.
   */
  apuntes: Apunte[] | undefined;
  fila: (apunte: Apunte) => ReactElement;
  vacio: { icon: NombreIcono; text: string };
  /**
   * Shown only when the load failed and there are no entries to fall back on.
   */
  error: string;
}

/**
 * The order of the checks matters. Entries win over an error, which then only adds a notice; an
 * error wins over the spinner and the empty text, so a failed load never passes for an empty
 * history.
 */
function estadoDe<Apunte>({ consulta, apuntes, vacio, error }: Historial<Apunte>) {
  const { isError, isFetching, refetch } = consulta;
  if (apuntes?.length) return isError ? <SinActualizar onRetry={refetch} loading={isFetching} /> : null;
  if (isError) {
    const reintentar = (
      <Button variant="ghost" size="sm" loading={isFetching} onPress={() => void refetch()}>
        Reintentar
      </Button>
    );
    return (
      <LineaAviso tone="danger" icon="alert-triangle" right={reintentar}>
        {error}
      </LineaAviso>
    );
  }
  if (!apuntes) return <ActivityIndicator color={tone.navy} aria-label="Cargando" style={styles.espera} />;
  return (
    <LineaAviso tone="muted" icon={vacio.icon}>
      {vacio.text}
    </LineaAviso>
  );
}

/** One history as lines of the list: its title, how its load went, and its entries. */
export function renglonesDe<Apunte>(historial: Historial<Apunte>): Renglon[] {
  const { seccion, titulo, nota, apuntes = [], fila } = historial;
  const estado = estadoDe(historial);
  const derecha = nota ? (
    <Text variant="caption" tone="muted">
      {nota}
    </Text>
  ) : null;
  const cabecera = (
    <TituloSeccion right={derecha} style={styles.titulo}>
      {titulo}
    </TituloSeccion>
  );
  // A "taller" history with two entries and no error gives the keys taller, taller-0 and taller-1.
  // Entries take the section as tipo because each section draws its own kind of row, while titles
  // and states share theirs across sections.
  return [
    { key: seccion, tipo: 'titulo', node: cabecera },
    ...(estado ? [{ key: `${seccion}-estado`, tipo: 'estado', node: estado }] : []),
    ...apuntes.map((apunte, i) => ({ key: `${seccion}-${i}`, tipo: seccion, node: fila(apunte) })),
  ];
}

const styles = StyleSheet.create({ titulo: { paddingTop: space.l }, espera: { padding: space.m } });
