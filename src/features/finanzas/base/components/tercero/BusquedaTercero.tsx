import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useDebounced } from '@/shared/hooks/useDebounced';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { Fallo } from '@/shared/ui/states/Fallo';
import { useAccent } from '@/shared/ui/theme/Accent';
import { space } from '@/shared/ui/theme/tokens';

import { claveFinance } from '../../jobs/cache/grupos';
import { mensajeDeError } from '../../rules/errores';
import { useEmpresaActiva } from '../../store';

export interface Busqueda<Tercero> {
  quien: 'proveedor' | 'cliente';
  /** The group of these searches in the query cache. */
  clave: 'proveedores' | 'ventas-clientes';
  buscar: (termino: string) => Promise<Tercero[]>;
  /** The two lines of a row. An empty second one reads "Sin NIF". */
  fila: (tercero: Tercero) => { nombre: string; detalle: string };
  onElegir: (tercero: Tercero) => void;
}

interface BusquedaTerceroProps<Tercero> extends Busqueda<Tercero> {
  texto: string;
  onTexto: (texto: string) => void;
  /** The words of the row that leads to the form for a new one. */
  textoNuevo: string;
  onNuevo: () => void;
}

/** The first face of `HojaTercero`. */
export function BusquedaTercero<Tercero>({
  quien,
  clave,
  buscar,
  fila,
  onElegir,
  texto,
  onTexto,
  textoNuevo,
  onNuevo,
}: BusquedaTerceroProps<Tercero>) {
  const accent = useAccent();
  const empresa = useEmpresaActiva();
  const termino = useDebounced(texto).trim();
  const corto = termino.length < 2;
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: claveFinance(clave, empresa, termino),
    queryFn: () => buscar(termino),
    enabled: empresa !== null && !corto,
    staleTime: 60_000,
  });
  const hallados = data ?? [];

  const nuevo = (
    <Fila label={textoNuevo} onPress={onNuevo}>
      <Icono name="plus-circle" color={accent} />
      <Text strong tone="accent" numberOfLines={2} style={styles.textos}>
        {texto.trim() ? `${textoNuevo} «${texto.trim()}»` : textoNuevo}
      </Text>
    </Fila>
  );

  function aviso() {
    if (corto) return 'Escribe al menos dos letras.';
    if (isFetching || error || hallados.length > 0) return null;
    return `Ningún ${quien} con «${termino}» en esta sociedad.`;
  }

  return (
    <>
      <View style={styles.buscador}>
        <Buscador
          autoFocus
          placeholder={`Nombre o NIF del ${quien}`}
          accessibilityLabel={`Buscar ${quien}`}
          value={texto}
          onChangeText={onTexto}
          loading={isFetching}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.filas}>
        {/* A supplier comes with an invoice and is often new; a client is mostly known. */}
        {quien === 'proveedor' ? nuevo : null}
        {hallados.map((tercero, i) => {
          const { nombre, detalle } = fila(tercero);
          return (
            <Fila key={i} label={nombre} hint={detalle} onPress={() => onElegir(tercero)}>
              <View style={styles.textos}>
                <Text strong numberOfLines={2}>
                  {nombre}
                </Text>
                <Text variant="caption" tone="muted" numberOfLines={1}>
                  {detalle || 'Sin NIF'}
                </Text>
              </View>
            </Fila>
          );
        })}
        <Fallo text={error && !isFetching ? mensajeDeError(error) : null} onRetry={refetch} />
        {aviso() ? (
          <Text tone="muted" accessibilityLiveRegion="polite" style={styles.aviso}>
            {aviso()}
          </Text>
        ) : null}
        {quien === 'cliente' ? nuevo : null}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  buscador: { paddingHorizontal: space.l, paddingBottom: space.m },
  filas: { gap: space.s, paddingHorizontal: space.l, paddingBottom: 2 * space.xxl },
  textos: { flex: 1 },
  aviso: { paddingVertical: space.m, textAlign: 'center' },
});
