/*
 * Lists the students who have chosen the instructor and lets each be confirmed or passed over. The
 * cards hand their taps to `useResponderCandidato`, whose `ocupado` marks the card being answered
 * and whose `confirmado` opens the match dialog. The status and the offers only add the names of
 * the zone and the school to each card.
 */
import { useIsFocused } from 'expo-router';

import { useAhora } from '@/shared/hooks/useAhora';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Vacio } from '@/shared/ui/states/Vacio';

import { CandidatoCard } from '../components/candidatos/CandidatoCard';
import { MatchModal } from '../components/candidatos/MatchModal';
import { ListaBolsa } from '../components/ListaBolsa';
import { useResponderCandidato } from '../hooks/useResponderCandidato';
import { useBolsaEstado, useCandidatos, useOfertas } from '../queries';
import { autoescuelaElegida } from '../rules/candidatos';
import { labelZona, zonasCatalogo } from '../rules/catalogo';

export function CandidatosScreen() {
  const candidatos = useCandidatos();
  const estado = useBolsaEstado();
  // Until the offers load the cards work with an empty list, so the candidates never wait for
  // them.
  const ofertas = useOfertas().data ?? [];
  const ahora = useAhora();
  // Holds back the match dialog while this screen is not the one in front.
  const delante = useIsFocused();
  // `ocupado` carries an id and an action: the card with that id shows the action, and the others
  // get null.
  const { ocupado, confirmado, ...responder } = useResponderCandidato();
  // A refetch that runs while an answer is under way does not show as a pull to refresh, since the
  // instructor did not ask for it.
  const recarga = useRecarga({
    isRefetching: candidatos.isRefetching && !ocupado,
    // The status is read again too, because the zone and school names on the cards depend on it.
    refetch: () => Promise.all([candidatos.refetch(), estado.refetch()]),
  });

  // The key of `SegundoToque` is a text of whether there is a match plus the ids on show, so it
  // remounts when either changes. With candidates 7 and 9 and no match it is "false,7,9"; once 7
  // leaves it is "false,9".
  return (
    <>
      <ListaBolsa
        consulta={candidatos}
        recarga={recarga}
        idDe={(candidato) => candidato.candidatura_id}
        cabecera={
          <Text variant="caption" tone="muted">
            Alumnos que te han marcado · nombre y teléfono al confirmar
          </Text>
        }
        error="No se han podido cargar tus candidatos."
        vacio={
          <Vacio
            icon="users"
            title="Cuando un alumno te marque aparecerá aquí"
            text="Tendrás 48 h para confirmar. Al confirmar verás su nombre y su teléfono."
          />
        }
      >
        {(candidato) => (
          <CandidatoCard
            candidato={candidato}
            zona={candidato.alumno.zona && labelZona(candidato.alumno.zona, zonasCatalogo(estado.data))}
            autoescuelaOferta={autoescuelaElegida(candidato, ofertas, estado.data)}
            ahora={ahora}
            ocupado={ocupado?.id === candidato.candidatura_id ? ocupado.accion : null}
            onConfirmar={() => void responder.pedirConfirmacion(candidato)}
            onPasar={() => responder.ejecutarPasar(candidato)}
          />
        )}
      </ListaBolsa>
      {/* When a card or the match leaves, another "Pasar" may lie under the finger, and that asks nothing. */}
      <SegundoToque key={[confirmado !== null, candidatos.data?.map((uno) => uno.candidatura_id)].join()} />
      <MatchModal
        // A match that comes while another screen is in front waits for the instructor's return.
        match={confirmado && delante ? confirmado.match : null}
        nombrePila={confirmado?.nombrePila ?? null}
        deshaciendo={responder.deshaciendo}
        ahora={ahora}
        onCerrar={responder.cerrarMatch}
        onDeshacer={responder.ejecutarDeshacer}
      />
    </>
  );
}
