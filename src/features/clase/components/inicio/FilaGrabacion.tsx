/*
 * Tells on screen that the route of a class is being recorded and lets the phone that holds the
 * recording end it. The row reads two facts from the route store: whether the active recording is
 * of this class, and whether it goes on in the background. A press on the button runs `detener` as
 * a mutation, which asks first, then closes the capture, then corrects the cached start of the
 * class.
 */
import { StyleSheet, View } from 'react-native';

import {
  finalizarCaptura,
  grabacionActivaDe,
  type InicioClase,
  useRecorridoStore,
} from '@/features/recorrido';
import { claseKeys } from '@/shared/query/claseKeys';
import { queryClient } from '@/shared/query/queryClient';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { signal, space, tone } from '@/shared/ui/theme/tokens';
import { useMutation } from '@tanstack/react-query';

/**
 * Saying no ends the mutation as a success that changed nothing, so the button is simply enabled
 * again.
 */
async function detener(claseId: number) {
  const seguro = await confirmar({
    title: 'Detener grabación',
    text: 'El recorrido queda guardado hasta aquí; la clase sigue igual (firmas y km no cambian). ¿Detener el GPS?',
    no: 'Seguir grabando',
    yes: 'Detener',
    danger: true,
  });
  if (!seguro) return;
  // Must finish before the cache is touched: if it rejects, `grabando` stays true and no toast
  // claims that the recording ended. The updater hands back an absent cache entry as it is, so no
  // half-filled start is ever made up.
  await finalizarCaptura(claseId, true);
  // The start and the route are read again once the platform has the closing segment: before that it knows no better.
  queryClient.setQueryData<InicioClase>(
    claseKeys.inicio(claseId),
    (inicio) => inicio && { ...inicio, grabando: false },
  );
  showToast('Grabación detenida. El recorrido queda guardado.', 'success', 'GPS');
}

/** Says that the route of a class is being recorded. Only the phone that records it can stop it. */
export function FilaGrabacion({ claseId }: { claseId: number }) {
  const aqui = useRecorridoStore((state) => grabacionActivaDe(claseId, state));
  const enSegundoPlano = useRecorridoStore((state) => state.enSegundoPlano);
  // The question is awaited inside the mutation, so `isPending` already holds while the dialog is
  // open and a second tap cannot ask twice.
  const parada = useMutation({ mutationFn: detener });
  return (
    <View style={styles.fila}>
      <View style={styles.punto} />
      <Text variant="caption" tone="muted" style={styles.texto}>
        {aqui && enSegundoPlano
          ? 'Grabando recorrido — sigue aunque bloquees la pantalla'
          : 'Grabando recorrido — se pausa con la pantalla bloqueada'}
      </Text>
      {aqui && (
        <Button
          variant="outline"
          size="sm"
          accent={tone.danger}
          accessibilityLabel="Detener grabación del recorrido"
          disabled={parada.isPending}
          onPress={() => parada.mutate(claseId)}
        >
          Detener
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  punto: { width: 10, height: 10, marginHorizontal: 5, borderRadius: 5, backgroundColor: signal.bad },
  texto: { flex: 1 },
});
