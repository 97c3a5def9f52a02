/*
 * Fits an enrolment into the shared `TarjetaFormacion` card, with the contact as title and the
 * course and phone in its body. The footer holds the total price and, when something is owed, a
 * badge with the debt.
 */
import { eurosEnteros } from '@/shared/format/dinero';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';

import { coloresEstadoInscripcion } from '../../rules/inscripcion';
import type { InscripcionFormacion } from '../../services/inscripciones';
import { LineaIcono } from '../LineaIcono';
import { TarjetaFormacion } from './TarjetaFormacion';

/**
 * The badge needs a debt above 0: with a `deuda` of 150 it appears next to the price, with 0 the
 * price stands alone. Both amounts go through `eurosEnteros`, so they share one format.
 */
export const InscripcionCard = ({ item, onPress }: { item: InscripcionFormacion; onPress: () => void }) => (
  <TarjetaFormacion
    title={item.contacto_nombre}
    estado={item.estado_inscripcion}
    colores={coloresEstadoInscripcion(item.estado_inscripcion)}
    centro={item.centro_nombre}
    onPress={onPress}
    footer={
      <>
        <Text strong figures tone="accent">
          {eurosEnteros(item.precio_total)}
        </Text>
        {item.deuda > 0 ? (
          <Insignia color="#ef4444" background="#fef2f2">{`Deuda: ${eurosEnteros(item.deuda)}`}</Insignia>
        ) : null}
      </>
    }
  >
    <LineaIcono icon="book-open" text={item.curso_nombre} />
    <LineaIcono icon="phone" text={item.contacto_telefono} />
  </TarjetaFormacion>
);
