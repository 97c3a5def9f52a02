/*
 * Lists the people that a search has found, and ends with a row that creates a contact instead. A
 * press on a person opens the route with their id, while the last row takes the searched text to
 * `rutaAlta` for its route. That row stands even when the list is empty.
 */
import { StyleSheet } from 'react-native';

import type { ContactoBusqueda } from '@/features/contactos';
import { unir } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import type { Abre } from './Abre';
import { rutaAlta } from './BotonCrear';
import { DosLineas } from './DosLineas';
import { Renglon } from './Renglon';

/**
 * Shown and spoken from one constant, so the two cannot drift apart.
 */
const NINGUNO = '¿No es ninguno? Crear contacto';

interface PersonasHalladasProps extends Abre {
  q: string;
  personas: ContactoBusqueda[];
  /** Every match, also those that are not listed. */
  total: number;
}

/**
 * The small line prefers the plate and role of `coincidencia`, and falls back to DNI and phone
 * when there is none. With 23 matches and 20 listed, the row after the people reads "Y 3 más".
 */
export const PersonasHalladas = ({ q, personas, total, onOpen }: PersonasHalladasProps) => (
  <Card padding="none">
    {personas.map(({ id_contacto, nombre_completo, dni_nie, telefono, coincidencia }) => (
      <Renglon
        key={id_contacto}
        label={nombre_completo}
        hint="Abre la ficha de la persona"
        onPress={() => onOpen(`/contacto/${id_contacto}`)}
      >
        <DosLineas
          titulo={nombre_completo}
          sub={coincidencia ? unir(coincidencia.matricula, coincidencia.rol) : unir(dni_nie, telefono)}
        />
      </Renglon>
    ))}
    {total > personas.length ? (
      <Renglon>
        <Text variant="caption" tone="muted">{`Y ${total - personas.length} más: afina la búsqueda.`}</Text>
      </Renglon>
    ) : null}
    <Renglon
      label={NINGUNO}
      hint="Abre el alta de contacto con lo buscado ya escrito"
      onPress={() => onOpen(rutaAlta(q))}
    >
      <Icono name="user-plus" size={18} color={KovriColors.blue} />
      <Text strong tone="accent" style={styles.crear}>
        {NINGUNO}
      </Text>
    </Renglon>
  </Card>
);

/**
 * Takes the free width, which keeps the chevron of `Renglon` at the right end.
 */
const styles = StyleSheet.create({ crear: { flex: 1 } });
