/*
 * Shows one button per paper and sends a tap either to the viewer or to the upload modal. A tap on
 * an active paper fetches its file through a mutation, and success hands that file to the viewer's
 * state. A paper that is not active goes straight to the upload modal. From the viewer, a paper
 * marked as uploadable can also be replaced, which closes the viewer and opens the same upload
 * modal. A finished upload invalidates that paper's data.
 */
import { useMutation } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { space } from '@/shared/ui/theme/tokens';
import { PapelVisorModal } from '@/shared/ui/viewer/PapelVisorModal';

import { NO_SE_ABRE } from '../../jobs/copias/descargarPapel';
import { useHoja } from '../../hooks/useHoja';
import { usePapelesVehiculo } from '../../hooks/usePapelesVehiculo';
import { type EstadoPapel, textoSubPapel } from '../../rules/papeles';
import type { ClavePapel } from '../../services/papeles';
import type { Vehiculo, VehiculoDetalle } from '../../services/registros';
import { SubirPapelModal } from '../hojas/SubirPapelModal';
import { BotonPapel } from './BotonPapel';

interface PapelesProps {
  vehiculo: Vehiculo;
  acciones: VehiculoDetalle['acciones'] | undefined;
}

/** A vehicle's three papers, with the viewer that shows them and the scanner that replaces them. */
export function Papeles({ vehiculo: { id_vehiculo, matricula }, acciones }: PapelesProps) {
  const { papeles, consulta, cargando, sinConexion, abrir, invalidar } = usePapelesVehiculo(
    id_vehiculo,
    acciones,
  );
  // Holds the fetched file together with the key of its paper, so that the viewer can be matched
  // with an entry of papeles again.
  const visor = useHoja<{ clave: ClavePapel; uri: string; mime: string | null; guardadoAt: number | null }>();
  // The modal is mounted once there are datos, while visible is passed apart from them, so closing
  // does not by itself have to unmount it.
  const subida = useHoja<{ papel: ClavePapel; sustituir: boolean }>();
  const estaDelante = useEstaDelante();
  const apertura = useMutation({
    mutationFn: abrir,
    onSuccess(fichero, { clave }) {
      // Asked when the file arrives, not when the button is pressed: the user may have moved on
      // during the fetch, and the viewer must not open over something else.
      if (estaDelante()) visor.abrir({ ...fichero, clave });
    },
    onError(error, { etiqueta }) {
      // The || also catches an empty message, which ?? would let through as a blank toast.
      if (estaDelante()) showToast(error.message || NO_SE_ABRE, 'error', etiqueta);
    },
  });

  function abrirPapel(papel: EstadoPapel) {
    // One mutation serves all the buttons and its variables name only the latest paper, so a
    // second tap during a fetch is ignored and the busy mark stays on the right button.
    if (apertura.isPending) return;
    if (papel.activo) apertura.mutate(papel);
    else subida.abrir({ papel: papel.clave, sustituir: false });
  }

  function sustituir(papel: ClavePapel) {
    // The viewer closes first, so that it and the upload modal are not left open together.
    visor.cerrar();
    subida.abrir({ papel, sustituir: true });
  }

  // Looked up on each render, so the title and the right to replace follow the current papeles and
  // not a copy from when the viewer opened. With no match the title is empty and there is no
  // replace action.
  const visto = papeles.find(({ clave }) => clave === visor.datos?.clave);
  return (
    <View>
      <View style={styles.fila}>
        {papeles.map((papel) => (
          <BotonPapel
            key={papel.clave}
            papel={papel}
            nota={textoSubPapel(papel, cargando, sinConexion)}
            abriendo={apertura.isPending && apertura.variables.clave === papel.clave}
            onPress={() => abrirPapel(papel)}
          />
        ))}
      </View>
      {consulta.isError ? <SinActualizar onRetry={consulta.refetch} loading={consulta.isFetching} /> : null}
      <PapelVisorModal
        visible={visor.visible}
        titulo={visto?.etiqueta ?? ''}
        uri={visor.datos?.uri ?? null}
        mime={visor.datos?.mime ?? null}
        guardadoAt={visor.datos?.guardadoAt}
        onClose={visor.cerrar}
        onSustituir={visto?.subible ? () => sustituir(visto.clave) : undefined}
      />
      {subida.datos ? (
        <SubirPapelModal
          {...subida.datos}
          visible={subida.visible}
          vehiculoId={id_vehiculo}
          matricula={matricula}
          onClose={subida.cerrar}
          onSubido={(clave) => {
            subida.cerrar();
            // Not awaited: the modal is already closed and nothing here depends on the refresh
            // ending.
            void invalidar(clave);
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fila: { flexDirection: 'row', justifyContent: 'center', gap: space.xs } });
