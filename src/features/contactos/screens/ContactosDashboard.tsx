/*
 * Draws the list side and the sheet side of the contacts and hands both to a split view. The
 * length of the typed text decides between recent contacts and search results, and both lists get
 * the same selection object. A tap on a row either marks it here, so that the sheet appears beside
 * the list, or opens the contact's own route, depending on the window's mode.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useIr } from '@/shared/navigation/useIr';
import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { DetailPlaceholder } from '@/shared/ui/screen/DetailPlaceholder';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SplitView } from '@/shared/ui/screen/SplitView';
import { gutter, resolveSelectionAction } from '@/shared/ui/theme/breakpoints';
import { fontSize, slate, space } from '@/shared/ui/theme/tokens';
import { useMasterDetailMode } from '@/shared/ui/theme/useDeviceClass';

import { preguntarPorRechazo } from '../jobs/preguntarPorRechazo';
import { ContactoDetailPanel } from '../components/ficha/ContactoDetailPanel';
import type { Seleccion } from '../components/lista/ListaContactos';
import { Recientes } from '../components/lista/Recientes';
import { Resultados } from '../components/lista/Resultados';
import { MINIMO_BUSQUEDA } from '../queries';

/** The tab of the contacts: search and recent ones, and in a wide window the sheet beside them. */
export function ContactosDashboard() {
  const ir = useIr();
  const mode = useMasterDetailMode();
  const estrecho = useWindowDimensions().width < 360;
  const [texto, setTexto] = useState('');
  // Kept when the mode changes: a contact chosen in a split window is no longer marked in another
  // mode, but is there again once the window is split.
  const [elegido, setElegido] = useState<number | null>(null);

  const seleccion: Seleccion = {
    seleccionado: mode === 'split' ? elegido : null,
    // The order matters. A row with a `localId` goes to `preguntarPorRechazo` in either mode and
    // is neither selected nor opened, so its id never reaches the sheet or the route.
    onAbrir(fila) {
      const id = fila.id_contacto;
      if (fila.localId) void preguntarPorRechazo(fila);
      else if (resolveSelectionAction(mode) === 'select-local') setElegido(id);
      else ir({ pathname: '/(app)/contacto/[id]', params: { id } });
    },
  };

  // The length is taken untrimmed, so spaces count towards `MINIMO_BUSQUEDA`. Creating from the
  // results passes the text on as `q`, which prefills the new contact; the floating button starts
  // without it.
  const lista = (
    <>
      <View style={styles.buscador}>
        <Buscador
          placeholder="Buscar contacto (nombre, DNI, telefono)"
          value={texto}
          onChangeText={setTexto}
          // The placeholder is longer than a phone is wide.
          style={!texto && { fontSize: estrecho ? 12 : fontSize.body }}
        />
      </View>
      {texto.length >= MINIMO_BUSQUEDA ? (
        <Resultados
          {...seleccion}
          texto={texto}
          onCrear={() => ir({ pathname: '/(app)/contacto/crear', params: { q: texto } })}
        />
      ) : (
        <Recientes {...seleccion} />
      )}
      <BotonFlotante
        label="Nuevo contacto"
        style={styles.nuevo}
        onPress={() => ir('/(app)/contacto/crear')}
      />
    </>
  );
  // The test is against null, so any number counts as a choice. The `key` mounts a new panel for
  // each contact, and no state of the one before is carried over.
  const ficha =
    elegido === null ? (
      <DetailPlaceholder
        icon="user"
        message="Selecciona un contacto"
        hint="Toca un contacto de la lista para ver su ficha aquí."
      />
    ) : (
      <ContactoDetailPanel key={elegido} id={String(elegido)} />
    );

  return (
    <Pantalla scroll={false} background={slate[100]}>
      <SplitView mode={mode} master={lista} detail={ficha} />
    </Pantalla>
  );
}

/**
 * The button is placed absolutely, so it floats above the list and takes no room from it.
 */
const styles = StyleSheet.create({
  buscador: { paddingHorizontal: gutter, paddingTop: space.m, paddingBottom: space.xs },
  nuevo: { position: 'absolute', right: 20, bottom: 20 },
});
