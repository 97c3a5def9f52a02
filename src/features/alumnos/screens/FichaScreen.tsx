/*
 * Opens the record card that the route names by id and type, at the requested block if there is
 * one. An unusable id ends in a message with a way back, before anything is requested. Otherwise
 * `Ficha` loads the card and hands it to `FichaCompleta`.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';

import { errorField } from '@/shared/api/ApiError';
import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { slate } from '@/shared/ui/theme/tokens';

import { FichaCompleta } from '../components/ficha/FichaCompleta';
import { useFichaDgt } from '../queries';
import { anclaFicha } from '../rules/ancla';
import type { AnclaFicha } from '../services/ficha';

/** The DGT record card, on which the instructor grades a student's skills and keeps private notes. */
export function FichaScreen() {
  const { inscripcionId, tipo, bloque } = useLocalSearchParams();
  const volver = useVolver();
  // The parameter holds the id of either kind of anchor; `tipo` tells which, and `anclaFicha`
  // takes everything except "matricula" for a registration.
  const id = idDeEnlace(inscripcionId);
  // The key joins type and id, as in `matricula/12`, because the same number under the other type
  // is a different card. A change remounts `Ficha`, so state below it starts afresh. An absent or
  // empty `bloque` becomes null.
  return (
    <Pantalla scroll={false} background={slate[100]} contentStyle={styles.pantalla}>
      {id ? (
        <Ficha key={`${tipo}/${id}`} ancla={anclaFicha(tipo, id)} bloque={bloque ? Number(bloque) : null} />
      ) : (
        <Mensaje
          icon="alert-circle"
          title="Ficha no válida."
          text="Abre la ficha desde una clase con alumno asignado."
        >
          <Button variant="outline" onPress={volver}>
            Volver
          </Button>
        </Mensaje>
      )}
    </Pantalla>
  );
}

function Ficha({ ancla, bloque }: { ancla: AnclaFicha; bloque: number | null }) {
  const consulta = useFichaDgt(ancla);
  // The error's own `error` field, if it has one, is shown in preference to the general title.
  const title = errorField(consulta.error, 'error') ?? 'No se pudo cargar la ficha';
  return (
    <Carga query={consulta} error={{ icon: 'alert-triangle', title }}>
      {(ficha) => <FichaCompleta ancla={ancla} ficha={ficha} bloquePedido={bloque} />}
    </Carga>
  );
}

// The line about a failed refetch comes and goes below the card: above it, it would move the skills under the finger.
const styles = StyleSheet.create({ pantalla: { flexDirection: 'column-reverse' } });
