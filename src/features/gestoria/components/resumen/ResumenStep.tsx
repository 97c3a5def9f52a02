/*
 * Shows a captured draft for a last look before saving, with fields for the plate and the notes.
 * It holds no copy of the draft: edits go up through the callbacks and come back in the next
 * `borrador`. The save's own props pass through untouched to `AccionesGuardado`, which is given
 * the save state from the same draft.
 */
import { StyleSheet } from 'react-native';

import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Card } from '@/shared/ui/basics/Card';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Paso } from '@/shared/ui/screen/Paso';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { useSinEntregar } from '../../hooks/useSinEntregar';
import { PASO_LABELS, ROLES } from '../../rules/pasos';
import { lineaDatosVehiculo, nombreODni } from '../../rules/resumen';
import type { BorradorTramite } from '../../types';
import { PendientesOficina } from '../PendientesOficina';
import { AccionesGuardado, type AccionesGuardadoProps } from './AccionesGuardado';
import { FilaParte } from './FilaParte';
import { ListaPasos } from './ListaPasos';

/**
 * `guardado` is omitted because it is read from `borrador`; the spread of the remaining props
 * comes after it and could otherwise override it.
 */
interface ResumenStepProps extends Omit<AccionesGuardadoProps, 'guardado'> {
  borrador: BorradorTramite;
  pendientesOficina?: readonly { etiqueta: string }[];
  onIrAPaso: (posicion: number) => void;
  /**
   * Receives the text in capitals, so "1234abc" arrives as "1234ABC"; `autoCapitalize` only guides
   * the on-screen keyboard and does not change pasted text.
   */
  onSetMatricula: (texto: string) => void;
  onSetNotas: (texto: string) => void;
}

/** What has been captured, the way back to every step, and the save. What is typed goes straight into the draft. */
export function ResumenStep({
  borrador,
  pendientesOficina = [],
  onIrAPaso,
  onSetMatricula,
  onSetNotas,
  ...acciones
}: ResumenStepProps) {
  const { guardado } = borrador;
  // A falsy line leaves the vehicle row out, whereas each role in `ROLES` keeps its row even
  // before its data is captured.
  const vehiculo = lineaDatosVehiculo(borrador);
  // What is typed here is in the draft at once, but nobody wants to be cut off in the middle of a word.
  useSinEntregar(useTecladoAbierto());
  // The key of `SegundoToque` has two parts because `trasFallo` raises `intentos` on a failure but
  // not on a duplicate. A failed first save turns "0 false" into "1 false", and a duplicate turns
  // it into "0 true"; either way React mounts it afresh. It stays outside `Paso`, so the remount
  // leaves the fields alone.
  return (
    <>
      <Paso title="Resumen del trámite" action={<AccionesGuardado guardado={guardado} {...acciones} />}>
        <Card variant="outlined" style={styles.partes}>
          {ROLES.map((rol) => (
            <FilaParte
              key={rol}
              icono="user"
              etiqueta={PASO_LABELS[`parte_${rol}`]}
              valor={nombreODni(borrador[rol])}
              verificado={Boolean(borrador[rol].datosChip)}
            />
          ))}
          {vehiculo ? <FilaParte icono="truck" etiqueta="Vehículo" valor={vehiculo} /> : null}
        </Card>
        <Campo
          label="Matrícula del vehículo (opcional)"
          accessibilityLabel="Matrícula del vehículo"
          placeholder="0000 XXX"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={12}
          value={borrador.matricula ?? ''}
          onChangeText={(texto) => onSetMatricula(texto.toUpperCase())}
        />
        <Campo
          label="Notas (opcional)"
          accessibilityLabel="Notas"
          placeholder="Observaciones para la gestoría"
          multiline
          value={borrador.notas ?? ''}
          onChangeText={onSetNotas}
        />
        {borrador.orden.length > 0 ? (
          <Etiqueta label="Pasos de la captura">
            <ListaPasos borrador={borrador} onIrAPaso={onIrAPaso} />
          </Etiqueta>
        ) : null}
        <PendientesOficina pendientes={pendientesOficina} />
        {borrador.contratoAccion === 'firma_whatsapp' ? (
          <LineaAviso tone="success" icon="message-circle">
            Al guardar se enviará el enlace de firma por WhatsApp a: {borrador.firmaRoles.join(' y ')}
          </LineaAviso>
        ) : null}
      </Paso>
      {/* A save can fail between two taps, and the second would create the procedure again. */}
      <SegundoToque key={`${guardado.intentos} ${guardado.estado === 'confirmar_duplicados'}`} />
    </>
  );
}

const styles = StyleSheet.create({ partes: { gap: space.m } });
