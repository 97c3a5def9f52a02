/*
 * Shows one full-screen sheet whose content follows paso.etapa: the NFC reader, then a loading
 * text, then the summary with its buttons. The hook owns the steps, the saving and the error; this
 * component only draws them and passes the reader's result to alLeer and the reading on show to
 * confirmar. Closing the sheet, cancelling the reader and the Cancelar button all end in the same
 * cancelar.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { MENSAJE_CHIP_INCOMPLETO, NfcReader } from '@/features/identity-scan';
import { bloquearGestoSalir } from '@/shared/navigation/gestoSalir';
import { Button } from '@/shared/ui/basics/Button';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { type ChipContactoProps, useChipContacto } from '../../hooks/ficha/useChipContacto';
import { ResumenChip } from './ResumenChip';

/** Reads the chip of a contact's card and, once its changes are confirmed, writes it into the contact. */
export function ChipContacto(props: ChipContactoProps) {
  const { paso, guardando, error, alLeer, confirmar, cancelar } = useChipContacto(props);
  // The arrow returns the result of bloquearGestoSalir to React as the effect's cleanup, so
  // putting braces around the call would lose it. DeslizarParaSalir asks for this block before it
  // claims a drag.
  useEffect(() => bloquearGestoSalir(), []);

  // The footer exists only in the summary step, the one where paso.lectura is there to confirm.
  // After a failure the same button retries with that same reading, so the card need not be read
  // again.
  const pie =
    paso.etapa === 'resumen' ? (
      <>
        {error ? <LineaAviso tone="danger">{error}</LineaAviso> : null}
        <FilaBotones>
          <Button size="lg" variant="outline" disabled={guardando} onPress={cancelar}>
            Cancelar
          </Button>
          <Button size="lg" loading={guardando} onPress={() => confirmar(paso.lectura)}>
            {error ? 'Reintentar' : 'Confirmar'}
          </Button>
        </FilaBotones>
      </>
    ) : null;

  // The count of incomplete readings is the reader's key: going from 0 to 1 shows the warning and
  // also mounts a new NfcReader, which starts without the state of the failed one.
  return (
    <HojaCompleta
      visible
      title="Leer chip del DNI"
      step={paso.etapa}
      scroll={paso.etapa !== 'leer'}
      loading={guardando}
      onClose={cancelar}
      footer={pie}
    >
      {paso.etapa === 'leer' ? (
        <>
          {paso.incompletas > 0 ? (
            <View style={styles.aviso}>
              <LineaAviso tone="danger">{MENSAJE_CHIP_INCOMPLETO}</LineaAviso>
            </View>
          ) : null}
          <NfcReader
            key={paso.incompletas}
            onScanComplete={(leido) => void alLeer(leido)}
            onCancel={cancelar}
          />
        </>
      ) : paso.etapa === 'preparando' ? (
        <Cargando text="Preparando el resumen…" />
      ) : (
        <ResumenChip ficha={props.ficha} lectura={paso.lectura} />
      )}
    </HojaCompleta>
  );
}

const styles = StyleSheet.create({ aviso: { ...columna, paddingHorizontal: space.l, paddingTop: space.m } });
