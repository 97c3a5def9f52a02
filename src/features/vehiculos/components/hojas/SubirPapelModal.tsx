/*
 * Shows the pages scanned for one paper of a vehicle and lets the user add, remove, rescan and
 * send them. The page list, the error text and the scanning and sending flags come from
 * `useSubidaPapel`; the components here keep no state of their own. While the scanner is opening,
 * the sheet holds a loading text and no footer; afterwards it holds the page grid with its
 * buttons. The inner component is keyed by the paper, so going from one paper to another mounts it
 * afresh and the hook begins with no pages left from the one before.
 */
import { StyleSheet, View } from 'react-native';

import { contar } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { type SubidaPapelProps, useSubidaPapel } from '../../hooks/useSubidaPapel';
import { MAX_PAGINAS_PAPEL } from '../../rules/papeles';
import { RejillaPaginas } from './RejillaPaginas';

type SubirPapelModalProps = SubidaPapelProps & { matricula: string };

/** Scans one of a vehicle's papers, shows its pages and uploads them. */
export const SubirPapelModal = (props: SubirPapelModalProps) => (
  <CadaApertura visible={props.visible}>
    <Paginas key={props.papel} {...props} />
  </CadaApertura>
);

/**
 * Apart from the modal so that the hook runs inside the keyed element. Called in `SubirPapelModal`
 * itself, its state would outlive a change of paper.
 */
function Paginas(props: SubirPapelModalProps) {
  const { visible, matricula, papel, sustituir, onClose } = props;
  // What is left after the named values is the hook's handlers: `anadir`, `repetir`, `quitar` and
  // `enviar`.
  const { titulo, escaneando, enviando, conCamara, paginas, error, ...acciones } = useSubidaPapel(props);
  // Adding stops at `MAX_PAGINAS_PAPEL` or during an upload, and sending needs at least one page.
  // The send button's spoken name stays "Enviar" while its visible text changes.
  const pie = (
    <>
      {/* Beside the buttons, where twenty pages cannot push it out of sight. */}
      {error ? <LineaAviso tone="danger">{error}</LineaAviso> : null}
      <View style={styles.botones}>
        <Button
          variant="outline"
          icon="plus"
          disabled={enviando || paginas.length >= MAX_PAGINAS_PAPEL}
          onPress={acciones.anadir}
          style={styles.boton}
        >
          Añadir páginas
        </Button>
        <Button
          variant="outline"
          accessibilityLabel="Repetir el escaneo"
          disabled={enviando}
          onPress={acciones.repetir}
          style={styles.boton}
        >
          Repetir
        </Button>
      </View>
      <Button
        size="lg"
        icon="upload"
        accessibilityLabel="Enviar"
        loading={enviando && 'icon'}
        disabled={paginas.length === 0}
        onPress={acciones.enviar}
      >
        {enviando ? 'Enviando…' : 'Enviar'}
      </Button>
    </>
  );
  return (
    <HojaCompleta
      visible={visible}
      onClose={onClose}
      title={titulo}
      subtitle={sustituir ? `${matricula} · sustituir` : matricula}
      loading={enviando}
      footer={escaneando ? null : pie}
    >
      {escaneando ? (
        <Cargando text="Abriendo el escáner…" />
      ) : (
        <>
          {conCamara ? (
            <LineaAviso tone="warning">
              Escáner no disponible: una foto por página, sin recorte automático.
            </LineaAviso>
          ) : null}
          {papel === 'poliza' ? (
            <LineaAviso tone="muted">
              Solo se guarda el documento. Compañía, nº de póliza y fechas los completa la oficina.
            </LineaAviso>
          ) : null}
          <RejillaPaginas paginas={paginas} disabled={enviando} onQuitar={acciones.quitar} />
          <Text variant="caption" tone="muted">
            {`${contar(paginas.length, 'página')} · máximo ${MAX_PAGINAS_PAPEL}`}
          </Text>
        </>
      )}
    </HojaCompleta>
  );
}

const styles = StyleSheet.create({
  botones: { flexDirection: 'row', gap: space.s },
  boton: { flexGrow: 1, flexShrink: 1 },
});
