/*
 * Lets the user correct a received invoice beside its original, then post it, save it as a draft,
 * move it or discard it. The outer component waits for the record and mounts the form under a key,
 * so the form always has data. Two hooks do the writing, one for saving and posting and one for
 * moving and discarding, and their progress is joined in `ocupada`. Questions go through one
 * shared confirmation sheet, opened with `pedir`. When a write ends, the screen navigates only if
 * it is still in front.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import {
  FINANCE_BANDEJA,
  MarcoDocumento,
  rutaCompra,
  rutaContactoFinance,
  rutaEscaner,
  useConfirmar,
  useEscrituraDisponible,
} from '@/features/finanzas/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useIr } from '@/shared/navigation/useIr';
import { useVolver } from '@/shared/navigation/useVolver';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { useRecargaManual } from '@/shared/ui/screen/useRecargaManual';

import { OriginalRecibida } from '../components/original/OriginalRecibida';
import { AvisosRecibida } from '../components/revision/AvisosRecibida';
import { CamposRecibida } from '../components/revision/CamposRecibida';
import { type HojaRevision, HojasRevision } from '../components/revision/HojasRevision';
import { PieRevision } from '../components/revision/PieRevision';
import { useFormularioRecibida } from '../hooks/useFormularioRecibida';
import { useGuardarRecibida } from '../hooks/useGuardarRecibida';
import { useRecibida } from '../hooks/useRecibida';
import { useRetirarRecibida } from '../hooks/useRetirarRecibida';
import type { Recibida } from '../services/registros';

/** A field cannot take the focus until the sheet's window has gone too. */
const CIERRE_HOJA_MS = 250;

/** Checks what the platform read against the original, and posts it. */
export function RecibidaScreen({ id }: { id: number | null }) {
  const consulta = useRecibida(id);
  // The key ties form, refs and sheets to one invoice: another id mounts them afresh, while a
  // refetch of the same id keeps what has been typed. Data already held stays on screen even if a
  // later read fails.
  if (consulta.data) return <Revision key={id} recibida={consulta.data} consulta={consulta} />;
  return <MarcoDocumento title="Revisión" consulta={consulta} />;
}

function Revision({ recibida, consulta }: { recibida: Recibida; consulta: UseQueryResult<Recibida> }) {
  const { id, numero, adjuntos, estado_revision: revision } = recibida;
  const router = useRouter();
  const ir = useIr();
  const volver = useVolver(FINANCE_BANDEJA);
  const estaDelante = useEstaDelante();
  const { disponible, motivo } = useEscrituraDisponible();
  // Needs both a proposal and permission to write at this moment. When false, the fields are
  // disabled and the footer with its buttons is gone.
  const editable = revision === 'propuesta' && disponible;

  const { form, cambiado, cambiar, rehacerCon } = useFormularioRecibida(recibida);
  const [hoja, setHoja] = useState<HojaRevision>(null);
  const numeroRef = useRef<TextInput>(null);
  // A ref and not state, because it only carries the wish from the sheet's button to its closing
  // and nothing is drawn from it.
  const quiereNumero = useRef(false);
  const { pedir, hoja: confirmacion } = useConfirmar({
    onCerrada() {
      // Runs when the sheet has closed, whatever the answer was, so the flag decides whether to
      // focus. It is cleared each time, or the next confirmation to close would also jump to the
      // number field.
      if (quiereNumero.current) setTimeout(() => numeroRef.current?.focus(), CIERRE_HOJA_MS);
      quiereNumero.current = false;
    },
  });

  const { enCurso, contabilizar, dejarEnBorrador } = useGuardarRecibida({
    id,
    form,
    rehacerCon,
    // The answer may come after the user has gone elsewhere, and navigating then would replace the
    // wrong screen. `replace` keeps the finished review out of the history.
    onContabilizada: () => estaDelante() && router.replace(rutaCompra(id)),
  });
  const { mover, moviendo, repetirFoto, descartar } = useRetirarRecibida({
    id,
    pedir,
    onRetirada: () => estaDelante() && volver(),
    // Names the source in the route, so the scanner can open it at once instead of asking again.
    onRepetir: () => estaDelante() && router.replace(rutaEscaner('escaner')),
  });
  // Either kind of write blocks the other, so an invoice cannot be moved while it is being posted.
  const ocupada = enCurso !== null || moviendo;
  // The form is rebuilt from the record just read, or from the one in hand if the read brings no
  // data, so `rehacerCon` receives a record in both cases.
  const { recargando, recargar } = useRecargaManual(() =>
    rehacerCon(consulta.refetch().then(({ data }) => data ?? recibida)),
  );

  // A number made only of spaces counts as missing: '  ' trims to an empty text and brings up the
  // question, while 'A-12' posts directly.
  function onPulsarCrear() {
    if (form.numero.trim()) return void contabilizar();
    pedir({
      icono: 'hash',
      titulo: 'Factura sin número',
      texto: 'Si la contabilizas así, para ponerle el número después habrá que editarla.',
      confirmar: 'Contabilizar igualmente',
      onConfirmar: contabilizar,
      secundaria: {
        texto: 'Poner número',
        // Focusing here would come too early, with the sheet still open, so the press only leaves
        // a mark for `onCerrada`.
        onPress: () => (quiereNumero.current = true),
      },
    });
  }

  // Reloading rebuilds the form, so it asks first only when there are edits to lose.
  function onRecargar() {
    if (!cambiado) return void recargar();
    pedir({
      icono: 'refresh-cw',
      titulo: 'Recargar la factura',
      texto: 'Se perderán los cambios que no has guardado.',
      confirmar: 'Recargar',
      cancelar: 'Seguir editando',
      peligro: true,
      onConfirmar: () => void recargar(),
    });
  }

  return (
    <>
      <MarcoDocumento
        title={revision === 'propuesta' ? 'Revisión' : 'Factura recibida'}
        consulta={consulta}
        right={
          <BotonIcono
            icon="more-horizontal"
            label="Más acciones"
            disabled={ocupada}
            onPress={() => setHoja('acciones')}
          />
        }
        recarga={{ recargando, recargar: onRecargar }}
        footer={
          editable && (
            <PieRevision
              form={form}
              enCurso={enCurso}
              ocupada={ocupada}
              comprobando={consulta.isFetching && !cambiado}
              onContabilizar={onPulsarCrear}
              onGuardar={dejarEnBorrador}
            />
          )
        }
      >
        <OriginalRecibida facturaId={id} adjuntos={adjuntos} titulo={`Factura ${numero ?? 'recibida'}`} />
        <AvisosRecibida
          recibida={recibida}
          editable={editable}
          motivo={motivo}
          onMover={() => !ocupada && setHoja('mover')}
        />
        <CamposRecibida
          recibida={recibida}
          form={form}
          onChange={cambiar}
          // Typed behind a draft that is being saved, it stays; behind a posting it would be lost.
          disabled={!editable || moviendo || enCurso === 'contabilizar'}
          numeroRef={numeroRef}
          onFicha={(contactoId) => ir(rutaContactoFinance(contactoId))}
        />
      </MarcoDocumento>
      <HojasRevision
        abierta={hoja}
        onAbrir={setHoja}
        revision={revision}
        editable={editable}
        motivo={motivo}
        onRepetirFoto={repetirFoto}
        onMover={mover}
        onDescartar={descartar}
      />
      {confirmacion}
    </>
  );
}
