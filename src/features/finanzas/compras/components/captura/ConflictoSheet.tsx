/*
 * Turns a refused upload into a bottom sheet and answers with one Decision: 'abrir', 'alli',
 * 'aqui' or 'cancelar'. The error and the data that came with it settle which buttons appear, and
 * textoConflicto writes the title and the text. Closing the sheet counts as 'cancelar'.
 */
import { HojaInferior, type Sociedad } from '@/features/finanzas/base';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';

import type { Decision, Pregunta } from '../../hooks/useSubidaEscaner';
import { textoConflicto } from '../../rules/captura/textoConflicto';

interface ConflictoSheetProps {
  pregunta: Pregunta | null;
  sociedadDe: (empresa: string) => Sociedad | undefined;
  onDecidir: (decision: Decision) => void;
}

/** Asks what to do with an upload that the platform would not file. */
export function ConflictoSheet({ pregunta, sociedadDe, onDecidir }: ConflictoSheetProps) {
  // pregunta is already null while the sheet fades out, so the content is drawn from the last
  // question and only visible follows pregunta itself.
  const ultima = useLastPresent(pregunta);
  if (!ultima) return null;
  const { error, factura_id, empresa_sugerida: sugerida } = ultima.conflicto;
  // Undefined when sociedadDe does not know the company; "Abrir" is then left out, and the text is
  // made without a name.
  const sociedad = sociedadDe(ultima.empresa);
  const { titulo, texto } = textoConflicto(ultima.conflicto, sociedad?.nombre);
  // Filing in the other company needs a suggested code, but filing here does not: without a
  // suggestion, 'aqui' and 'cancelar' are what is left.
  const equivocada = error === 'empresa_equivocada';
  return (
    <HojaInferior
      visible={pregunta !== null}
      animacion="fade"
      title={titulo}
      onClose={() => onDecidir('cancelar')}
      footer={
        <>
          {error === 'ya_registrada' && factura_id !== null && sociedad ? (
            <Button
              size="lg"
              accessibilityLabel="Abrir la factura registrada"
              onPress={() => onDecidir('abrir')}
            >
              Abrir
            </Button>
          ) : null}
          {equivocada && sugerida?.codigo ? (
            <Button
              size="lg"
              accessibilityLabel={`Registrar en ${sugerida.nombre ?? 'la otra sociedad'}`}
              onPress={() => onDecidir('alli')}
            >
              {`Registrar en ${sugerida.nombre ?? 'la otra'}`}
            </Button>
          ) : null}
          {equivocada ? (
            <Button size="lg" variant="outline" onPress={() => onDecidir('aqui')}>
              Registrar aquí de todos modos
            </Button>
          ) : null}
          <Button variant="ghost" onPress={() => onDecidir('cancelar')}>
            Cancelar
          </Button>
        </>
      }
    >
      <Text tone="muted">{texto}</Text>
    </HojaInferior>
  );
}
