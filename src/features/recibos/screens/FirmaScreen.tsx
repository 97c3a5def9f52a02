import { Stack } from 'expo-router';

import { useVolver } from '@/shared/navigation/useVolver';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { signal, slate } from '@/shared/ui/theme/tokens';

import { FormularioFirma } from '../components/FormularioFirma';
import { useFirmarRecibo } from '../hooks/useFirmarRecibo';
import { useReciboPublico } from '../queries';
import { errorDeEnlace } from '../rules/enlace';

/** The receiver of a receipt signs it by its link. Nobody needs to be signed in. */
export function FirmaScreen({ token }: { token: string }) {
  const volver = useVolver();
  return (
    <>
      <Stack.Screen
        options={{
          // On an iPhone a stroke downwards would close the modal: its way out is in the header instead.
          gestureEnabled: false,
          headerLeft: () => <BotonIcono icon="x" label="Salir" onPress={volver} />,
        }}
      />
      {/* Nothing of one link may reach the next one's receiver: no signature, no error, no stroke. */}
      <UnEnlace key={token} token={token} onSalir={volver} />
    </>
  );
}

function UnEnlace({ token, onSalir }: { token: string; onSalir: () => void }) {
  const { data: recibo, error: fallo } = useReciboPublico(token);
  const firma = useFirmarRecibo(token, onSalir);
  const error = recibo ? null : errorDeEnlace(token, fallo);

  if (error)
    return (
      <Pantalla>
        <Mensaje icon="alert-circle" color="#ef4444" title="Error" text={error}>
          <Button onPress={onSalir}>Volver</Button>
        </Mensaje>
      </Pantalla>
    );
  if (!recibo)
    return (
      <Pantalla>
        <Cargando text="Cargando recibo..." />
      </Pantalla>
    );
  if (recibo.firmado || firma.isSuccess)
    return (
      <Pantalla>
        <Mensaje
          icon="check"
          color={signal.good}
          title="Recibo Firmado"
          text="Este recibo ya ha sido firmado correctamente."
        >
          <Button onPress={onSalir}>Cerrar</Button>
        </Mensaje>
      </Pantalla>
    );
  return (
    <Pantalla background={slate[100]}>
      <FormularioFirma recibo={recibo} enviando={firma.isPending} onFirma={firma.mutate} />
    </Pantalla>
  );
}
