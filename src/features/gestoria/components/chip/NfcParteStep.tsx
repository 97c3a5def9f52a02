/*
 * Runs the chip reading of one party's card, from typing the access number to confirming what was
 * read. The reading state comes from useLecturaParte and the typed number is kept here; vista
 * picks one screen from the two. The usual path is PedirCan, then LeyendoChip, then ChipLeido,
 * whose acceptance reports the document through onConfirmar. A device without NFC gets only the
 * way to the photo.
 */
import { useState } from 'react';

import { type DocumentoLeido, LeyendoChip, PanelNfc } from '@/features/identity-scan';
import { Icono } from '@/shared/ui/basics/Icono';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Cargando } from '@/shared/ui/states/Cargando';
import { signal } from '@/shared/ui/theme/tokens';

import { useLecturaParte } from '../../hooks/useLecturaParte';
import { useSinEntregar } from '../../hooks/useSinEntregar';
import type { Rol } from '../../types';
import { ChipLeido } from './ChipLeido';
import { ContinuarConFoto, PedirCan } from './PedirCan';

interface NfcParteStepProps {
  rol: Rol;
  /**
   * Called only when the user accepts the data on ChipLeido; a finished reading alone does not
   * confirm anything.
   */
  onConfirmar: (rol: Rol, leido: DocumentoLeido) => void;
  /** "fallido" when the chip could not be read and the photo is to stand in for it. */
  onSaltar: (motivo: 'saltado' | 'fallido') => void;
}

/** Takes a party's identity from the chip of their card. */
export function NfcParteStep({ rol, onConfirmar, onSaltar }: NfcParteStepProps) {
  const { nfc, leido, fallos, leer } = useLecturaParte();
  // Kept here and not in PedirCan, which is unmounted while the chip is read: a retry or a repeat
  // can then use the same number without typing it again.
  const [can, setCan] = useState('');
  const leyendo = nfc.status === 'scanning' || nfc.status === 'reading';
  // True from the first typed digit, during a reading and while a read document waits to be
  // accepted, which is all that leaving this step would lose.
  useSinEntregar(can !== '' || leyendo || leido !== null);

  // Called as a plain function and not rendered as a component: a component declared in here would
  // be a new type on each render, and React would remount the number field while the user types.
  function vista() {
    // Null means that the check has not answered yet. It must come before the next test, where
    // null would also count as unsupported and show the warning too early.
    if (nfc.isNfcSupported === null) return <Cargando text="Comprobando NFC…" />;
    if (!nfc.isNfcSupported)
      return (
        <PanelNfc
          dibujo={<Icono name="alert-triangle" size={48} color={signal.fair} />}
          titulo="NFC no disponible"
          texto="Continúa con la foto del DNI."
          botones={<ContinuarConFoto onPress={() => onSaltar('fallido')} />}
        />
      );
    // Comes before the leyendo test, so a document that is present is shown whatever the reader's
    // status says.
    if (leido)
      return (
        <ChipLeido leido={leido} onUsar={() => onConfirmar(rol, leido)} onRepetir={() => void leer(can)} />
      );
    if (leyendo)
      return (
        <LeyendoChip
          arriba
          titulo={nfc.status === 'scanning' ? 'Buscando el DNI…' : nfc.statusDetail || 'Leyendo datos…'}
          texto={`Mantén el DNI del ${rol} pegado a la parte trasera del móvil`}
          onCancel={() => void nfc.cancelScan()}
        />
      );
    // What remains is idle or failed. A cancelled reading passes null as the error, so the user's
    // own cancel is not shown as a failure.
    return (
      <PedirCan
        rol={rol}
        can={can}
        fallos={fallos}
        error={nfc.status === 'error' && !nfc.cancelada ? nfc.error : null}
        nfcApagado={nfc.nfcApagado}
        onChange={setCan}
        onLeer={() => void leer(can)}
        onSaltar={onSaltar}
      />
    );
  }

  // The key changes between "true" and "false" when a reading starts or ends, which mounts a fresh
  // SegundoToque at each of those screen changes.
  return (
    <>
      {vista()}
      <SegundoToque key={String(leyendo)} />
    </>
  );
}
