/*
 * Lets the user search the pending documents and hands the tapped one to the caller. The typed
 * text is debounced and trimmed, goes to `useDocumentosPendientes` with the side to search, and
 * comes back as rows, a spinner, an empty note or a failure with a retry. The sheet keeps only the
 * text: what is already chosen comes in by key, and a choice goes out through `onElegir`.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { HojaInferior, mensajeDeError } from '@/features/finanzas/base';
import { fechaCorta } from '@/shared/format/diasContables';
import { formatoEuro } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { useDebounced } from '@/shared/hooks/useDebounced';
import { Icono } from '@/shared/ui/basics/Icono';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Fallo } from '@/shared/ui/states/Fallo';
import { accent, space, tone } from '@/shared/ui/theme/tokens';

import { type DocumentoPendiente, useDocumentosPendientes } from '../../hooks/useDocumentosPendientes';
import { sinIdentificar, totalSiDifiere } from '../../rules/detalleMovimiento';
import { claveDoc, type FacturaElegida } from '../../rules/seleccion';
import { Nota } from './Nota';
import { fila, TextosFila } from './TextosFila';

const COMPRAS = {
  titulo: 'Compras pendientes de pago',
  buscar: 'Proveedor, número o NIF',
  vacio: 'No hay compras pendientes de pago.',
};
const VENTAS = {
  titulo: 'Ventas pendientes de cobro',
  buscar: 'Cliente, número o NIF',
  vacio: 'No hay ventas pendientes de cobro.',
};

interface BuscarDocumentoSheetProps {
  visible: boolean;
  /**
   * True searches the purchases still to be paid, false the sales still to be collected. The texts
   * follow the same flag.
   */
  cargo: boolean;
  /** By `claveDoc`. */
  yaElegidas: ReadonlySet<string>;
  onClose: () => void;
  /**
   * Only reports the choice; closing the sheet afterwards is up to the caller.
   */
  onElegir: (factura: FacturaElegida) => void;
}

/** Finds a pending document that was not proposed. Inside a `CadaApertura` it starts empty each time. */
export function BuscarDocumentoSheet({
  visible,
  cargo,
  yaElegidas,
  onClose,
  onElegir,
}: BuscarDocumentoSheetProps) {
  const [texto, setTexto] = useState('');
  // Trimmed after the wait, so that a box of blanks searches like an empty one and gets the
  // general note, not one that quotes spaces. The box itself keeps the raw `texto`.
  const busqueda = useDebounced(texto).trim();
  const { documentos, error, isFetching, refetch } = useDocumentosPendientes(cargo, busqueda, visible);
  const textos = cargo ? COMPRAS : VENTAS;
  // An error is held back while a request is running, so on a retry the spinner takes its place if
  // there are no documents yet. Documents at hand stay listed even under a failure.
  const fallo = error && !isFetching ? mensajeDeError(error) : null;
  return (
    <HojaInferior
      visible={visible}
      title={textos.titulo}
      low
      scroll={false}
      etiquetaCerrar="Cerrar buscador"
      onClose={onClose}
    >
      <View style={styles.buscador}>
        <Buscador
          autoFocus
          placeholder={textos.buscar}
          accessibilityLabel="Buscar documento"
          clearLabel="Borrar búsqueda"
          value={texto}
          onChangeText={setTexto}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.filas}>
        <Fallo text={fallo} onRetry={refetch} />
        {!fallo && !documentos ? <Cargando /> : null}
        {!fallo && documentos?.length === 0 ? (
          <Nota>{busqueda ? `Nada pendiente que coincida con «${busqueda}»` : textos.vacio}</Nota>
        ) : null}
        {documentos?.map((documento, i) => (
          <View key={documento.id} style={i > 0 && fila.borde}>
            <Resultado
              documento={documento}
              elegida={yaElegidas.has(claveDoc(documento))}
              onElegir={onElegir}
            />
          </View>
        ))}
      </ScrollView>
    </HojaInferior>
  );
}

interface ResultadoProps extends Pick<BuscarDocumentoSheetProps, 'onElegir'> {
  documento: DocumentoPendiente;
  elegida: boolean;
}

/**
 * A row already chosen is dimmed, shows a check and can't be pressed. The detail screen answers
 * `onElegir` by toggling, so a second press would take the document out again.
 */
function Resultado({ documento, elegida, onElegir }: ResultadoProps) {
  // `importe` is what is still pending, and the figure the row shows; `total` only goes to
  // `totalSiDifiere` for the second line. With a total of 500 and 200 pending, the amount reads
  // 200.
  const { tipo, contacto, numero, fecha, total, importe } = documento;
  return (
    <Pressable
      role="button"
      aria-label={`${contacto ?? 'Sin identificar'}, ${numero ?? 'sin número'}, pendiente ${formatoEuro(importe)}`}
      accessibilityHint={elegida ? 'Ya está en la selección' : 'Añadir a la selección'}
      disabled={elegida}
      onPress={() => onElegir(documento)}
      style={({ pressed }) => [fila.marco, styles.resultado, (pressed || elegida) && fila.apagada]}
    >
      <View style={fila.cuerpo}>
        <TextosFila
          titulo={contacto ?? sinIdentificar(tipo === 'recibida')}
          sub={unir(numero ?? 'Sin número', fechaCorta(fecha), totalSiDifiere(total, importe))}
          importe={importe}
        />
      </View>
      <Icono name={elegida ? 'check' : 'plus'} color={elegida ? tone.success : accent} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  buscador: { paddingHorizontal: space.l, paddingBottom: space.s },
  filas: { paddingHorizontal: space.l, paddingBottom: 2 * space.xxl },
  resultado: { gap: space.m },
});
