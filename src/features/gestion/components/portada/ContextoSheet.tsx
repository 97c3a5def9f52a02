/*
 * Offers in a sheet the two choices that set the context of the home. A section appears only when
 * it has more than one real option, so someone with one profile and several centres sees the
 * centres alone. The chosen centre goes up through `onElegirCentro` and comes back as `centroId`;
 * the change of profile is left to `FilasDePerfil`, whose `onElegido` closes the sheet.
 */
import { StyleSheet, View } from 'react-native';

import { usePerfilesApp } from '@/features/acceso';
import { type Centro, nombreCentro } from '@/features/contactos';
import { FilaContexto, FilasDePerfil } from '@/features/cuenta';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { space } from '@/shared/ui/theme/tokens';

import { TODOS_LOS_CENTROS } from '../../rules/contexto';

/**
 * The parent holds the chosen centre; the pill and the sheet only pass it along.
 */
export interface EleccionCentro {
  centros: Centro[];
  /** Null stands for all centres. */
  centroId: number | null;
  onElegirCentro: (centroId: number | null) => void;
}

interface ContextoSheetProps extends EleccionCentro {
  visible: boolean;
  onClose: () => void;
}

/** Changes to another profile, with its company, or narrows the home to one centre. */
export function ContextoSheet({ visible, onClose, centros, centroId, onElegirCentro }: ContextoSheetProps) {
  const perfiles = usePerfilesApp(visible);
  // The first row has a null id, the same null that `centroId` uses, so a plain `===` marks it as
  // in use. Centres 4 and 7 give the ids null, 4 and 7. With one centre there are still two
  // options, which is why the section below tests `centros` and not this list.
  const opciones = [
    { id: null, nombre: TODOS_LOS_CENTROS },
    ...centros.map((centro) => ({ id: centro.id_centro, nombre: nombreCentro(centro) })),
  ];

  return (
    <Hoja
      low
      visible={visible}
      onClose={onClose}
      label="Sociedad y centro"
      closeHint="Cierra la hoja sin cambiar nada"
    >
      {perfiles.length > 1 ? (
        <View>
          <TituloSeccion capitals style={styles.titulo}>
            Sociedad (perfil)
          </TituloSeccion>
          <FilasDePerfil perfiles={perfiles} onElegido={onClose} />
        </View>
      ) : null}
      {centros.length > 1 ? (
        <View>
          <TituloSeccion capitals style={styles.titulo}>
            Centro
          </TituloSeccion>
          {opciones.map(({ id, nombre }) => (
            <FilaContexto
              key={id ?? 'todos'}
              titulo={nombre}
              hint="Estrecha la portada a este centro"
              enUso={id === centroId}
              onPress={() => {
                // The choice takes effect at once: the sheet keeps no draft and has no confirm
                // step.
                onElegirCentro(id);
                onClose();
              }}
            />
          ))}
        </View>
      ) : null}
    </Hoja>
  );
}

const styles = StyleSheet.create({ titulo: { paddingHorizontal: space.m, paddingVertical: space.s } });
