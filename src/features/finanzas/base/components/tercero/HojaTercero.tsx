import { type ReactNode, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { space } from '@/shared/ui/theme/tokens';

import { RE_NIF } from '../../rules/nif';
import { HojaInferior } from '../HojaInferior';
import { type Busqueda, BusquedaTercero } from './BusquedaTercero';

interface Alta {
  /** The row that opens the form. */
  texto: string;
  /** A company's name, as the placeholder. */
  ejemplo: string;
  ayuda: string;
  /** The main button, when it does not read "Crear". */
  boton?: string;
  creando: boolean;
  /** Only with a name and a NIF that will do, both cleaned. */
  onCrear: (datos: { nombre: string; nif: string }) => void;
  /** Further fields, below the NIF. */
  campos?: ReactNode;
  /** What the platform asks back, below the help. It is given the NIF as typed. */
  pregunta?: (nif: string) => ReactNode;
}

interface HojaTerceroProps<Tercero> extends Busqueda<Tercero> {
  visible: boolean;
  onClose: () => void;
  /** What the search, and the name of a new one, start with. */
  inicial?: string;
  nifInicial?: string;
  alta: Alta;
}

/** Finds a supplier or a client of the company, or opens a new one. Inside a `CadaApertura` it starts afresh each time. */
export function HojaTercero<Tercero>({
  visible,
  onClose,
  inicial = '',
  nifInicial = '',
  alta,
  ...busqueda
}: HojaTerceroProps<Tercero>) {
  const { quien } = busqueda;
  const titulo = quien === 'proveedor' ? 'Proveedor' : 'Cliente';
  const [texto, setTexto] = useState(inicial);
  const [enAlta, setEnAlta] = useState(false);
  const [nombre, setNombre] = useState(inicial);
  const [nif, setNif] = useState(nifInicial);
  const scroll = useRef<ScrollView>(null);

  function abrirAlta() {
    setNombre(texto.trim() || inicial);
    setEnAlta(true);
  }

  function crear() {
    const datos = { nombre: nombre.trim(), nif: nif.trim().toUpperCase() };
    if (datos.nombre.length < 2) return showToast(`Escribe el nombre del ${quien}`, 'warning', titulo);
    if (!RE_NIF.test(datos.nif)) return showToast('El NIF no tiene un formato válido', 'warning', titulo);
    alta.onCrear(datos);
  }

  if (!enAlta)
    return (
      <HojaInferior style={styles.hoja} visible={visible} onClose={onClose} label={titulo} scroll={false}>
        <BusquedaTercero
          {...busqueda}
          texto={texto}
          onTexto={setTexto}
          textoNuevo={alta.texto}
          onNuevo={abrirAlta}
        />
        <SegundoToque />
      </HojaInferior>
    );

  const botones = (
    <View style={styles.botones}>
      <Button
        variant="outline"
        size="lg"
        accessibilityLabel="Volver a buscar"
        style={styles.volver}
        onPress={() => setEnAlta(false)}
      >
        Volver
      </Button>
      <Button
        size="lg"
        icon="check"
        accessibilityLabel={`Crear ${quien}`}
        loading={alta.creando && 'icon'}
        style={styles.crear}
        onPress={crear}
      >
        {alta.boton ?? 'Crear'}
      </Button>
      {/* Also after a question: the second of two taps on "Crear" is no answer to it. */}
      <SegundoToque key={alta.boton} />
    </View>
  );

  return (
    <HojaInferior
      style={styles.hoja}
      visible={visible}
      onClose={onClose}
      title={`Nuevo ${quien}`}
      // The form is lower than the search: the finger that opened it is over the backdrop now.
      backdropCloses={false}
      closeButton
      scrollRef={scroll}
      footer={botones}
    >
      <Quieto value={alta.creando}>
        <Campo
          label="Nombre o razón social"
          accessibilityLabel={`Nombre del ${quien}`}
          placeholder={alta.ejemplo}
          value={nombre}
          onChangeText={setNombre}
        />
        <Campo
          label="NIF / CIF (obligatorio)"
          accessibilityLabel={`NIF del ${quien}`}
          placeholder="B12345678"
          autoCapitalize="characters"
          autoCorrect={false}
          value={nif}
          onChangeText={setNif}
        />
        {alta.campos}
        <Text variant="caption" tone="muted">
          {alta.ayuda}
        </Text>
        {alta.pregunta ? (
          <View onLayout={() => scroll.current?.scrollToEnd()}>{alta.pregunta(nif)}</View>
        ) : null}
      </Quieto>
    </HojaInferior>
  );
}

const styles = StyleSheet.create({
  hoja: { maxHeight: '85%' },
  botones: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  // It only grows once the other button has gone to a row of its own.
  volver: { flexGrow: 1 },
  crear: { flexGrow: 99, flexShrink: 1, paddingHorizontal: space.s },
});
