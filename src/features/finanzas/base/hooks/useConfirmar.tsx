import { useRef, useState } from 'react';

import { useLastPresent } from '@/shared/hooks/useLastPresent';

import { ConfirmarSheet, type PeticionConfirmar } from '../components/ConfirmarSheet';

/**
 * `pedir` asks before a write, and the screen places `hoja` once. The sheet stays, busy, until the action has ended,
 * and tells nothing: an action reports its own failure.
 */
export function useConfirmar({ onCerrada }: { onCerrada?: () => void } = {}) {
  const [peticion, pedir] = useState<PeticionConfirmar | null>(null);
  const [ocupado, setOcupado] = useState(false);
  // Two taps can come before the first is drawn.
  const enCurso = useRef(false);
  const mostrada = useLastPresent(peticion);

  async function confirmar() {
    if (!peticion || enCurso.current) return;
    enCurso.current = true;
    setOcupado(true);
    await Promise.allSettled([(async () => peticion.onConfirmar())()]);
    enCurso.current = false;
    setOcupado(false);
    // A further question that the action has asked stays open.
    pedir((abierta) => (abierta === peticion ? null : abierta));
  }

  function elegirSecundaria() {
    pedir(null);
    peticion?.secundaria?.onPress();
  }

  const hoja = mostrada && (
    <ConfirmarSheet
      {...mostrada}
      visible={peticion !== null}
      ocupado={ocupado}
      secundaria={mostrada.secundaria && { texto: mostrada.secundaria.texto, onPress: elegirSecundaria }}
      onCerrada={onCerrada}
      onConfirmar={confirmar}
      onCancelar={() => pedir(null)}
    />
  );
  return { pedir: pedir as (peticion: PeticionConfirmar | null) => void, hoja };
}
