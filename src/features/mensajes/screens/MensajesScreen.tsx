/*
 * Shows the active conversations, with the notice about notification permissions as the list's
 * header and a button in the navigation bar that leads to the archived ones.
 */
import { Stack } from 'expo-router';

import { useIr } from '@/shared/navigation/useIr';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { tone } from '@/shared/ui/theme/tokens';

import { AvisoPermisosNotificaciones } from '../components/AvisoPermisosNotificaciones';
import { ListaConversaciones } from '../components/ListaConversaciones';
import { useAbrirHilo } from '../hooks/useAbrirHilo';

/** The instructor's conversations with students. */
export function MensajesScreen() {
  const ir = useIr();
  // Must agree with the `archivadas` given to the list below: the thread learns from the route
  // alone whether it is archived.
  const abrir = useAbrirHilo(false);
  return (
    <Pantalla scroll={false}>
      <Stack.Screen
        options={{
          headerRight: () => (
            <BotonIcono
              icon="archive"
              label="Ver conversaciones archivadas"
              color={tone.navy}
              onPress={() => ir('/(app)/(profesor)/mensajes/archivados')}
            />
          ),
        }}
      />
      <ListaConversaciones archivadas={false} cabecera={<AvisoPermisosNotificaciones />} onAbrir={abrir} />
    </Pantalla>
  );
}
