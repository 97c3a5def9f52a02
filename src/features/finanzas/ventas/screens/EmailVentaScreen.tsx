/*
 * Sends an issued invoice by email, starting from a draft that `useBorradorEmail` provides. Until
 * there is a draft the screen shows the loading state or the error of the proposal; afterwards the
 * fields write to the draft through `cambiar`. The button runs `confirmar`, which settles the
 * recipients, builds the body and asks for confirmation, and only then does the mutation send it.
 * A failure with an unknown outcome is remembered in `dudoso` and changes the next confirmation.
 */
import { useMutation } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import { useState } from 'react';

import {
  AvisoBloqueo,
  mensajeDeError,
  resultadoDesconocido,
  rutaVenta,
  SinConexionBanner,
  textoEnviarEmail,
  useConfirmar,
  useEscrituraDisponible,
} from '@/features/finanzas/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';

import { AdjuntoEmail } from '../components/email/AdjuntoEmail';
import { CampoDestinatarios } from '../components/email/CampoDestinatarios';
import { useBorradorEmail } from '../hooks/useBorradorEmail';
import { useInvalidarVentas, useVenta } from '../queries';
import { destinatariosAlEnviar, textoSeEnviaraA } from '../rules/destinatariosEmail';
import { type CuerpoEmail, enviarEmailVenta } from '../services/email';

export function EmailVentaScreen({ id }: { id: number }) {
  const volver = useVolver(rutaVenta(id));
  // A function and not a value: it is called when the answer arrives, which may be well after the
  // render that started the sending.
  const estaDelante = useEstaDelante();
  const venta = useVenta(id);
  const invalidar = useInvalidarVentas();
  const { disponible, motivo } = useEscrituraDisponible();
  const { propuesta, borrador, cambiar, anadir } = useBorradorEmail(id);
  const { pedir, hoja } = useConfirmar();
  // Once true it stays so while the screen is mounted, since a later failure does not prove that
  // the first message was not sent.
  const [dudoso, setDudoso] = useState(false);
  const numero = venta.data?.numero;
  // Empty while there is no draft, which also keeps the button disabled.
  const destinatarios = borrador?.para ?? [];

  const enviar = useMutation({
    mutationFn: (cuerpo: CuerpoEmail) => enviarEmailVenta(id, cuerpo),
    onSuccess({ enviado_a }, { para }) {
      // Not awaited: the message has gone, so the toast and the way back need not wait for the
      // sale to be read again.
      void invalidar(id);
      // The platform's own list comes first. When it names nobody, the addresses that were sent in
      // the request are shown.
      showToast(`Factura enviada a ${(enviado_a.length > 0 ? enviado_a : para).join(', ')}`, 'success');
      // If the user has moved to another screen meanwhile, going back from here would take them
      // away from that one.
      if (estaDelante()) volver();
    },
    onError(error) {
      // A lost answer is not a refusal: the email may be on its way. The title says so, and the
      // next confirmation opens with a warning and is marked as dangerous.
      const perdido = resultadoDesconocido(error);
      if (perdido) setDudoso(true);
      const titulo = perdido ? 'No se sabe si se ha enviado' : 'No se pudo enviar';
      showToast(mensajeDeError(error), 'error', titulo);
    },
  });

  function confirmar() {
    if (!borrador) return;
    // An address still in the text field counts too. A falsy result means that the leftover text
    // cannot be used, and nothing is sent until it is corrected or deleted.
    const para = destinatariosAlEnviar(borrador.para, borrador.campo);
    if (!para)
      return showToast(`Revisa la dirección «${borrador.campo.trim()}» o bórrala antes de enviar`, 'warning');
    // Moves the typed address into the list and empties the field, so the screen behind the sheet
    // shows the same recipients as the request.
    cambiar({ para, campo: '' });
    const cuerpo = {
      para,
      asunto: borrador.asunto.trim() || undefined,
      cuerpo: borrador.cuerpo.trim() || undefined,
    };
    pedir({
      icono: 'mail',
      titulo: 'Enviar por email',
      texto: (dudoso ? 'Puede que ya se haya enviado. ' : '') + textoEnviarEmail(para),
      confirmar: 'Enviar',
      peligro: dudoso,
      // `cuerpo` was fixed before asking, so the request carries the recipients named in the
      // sheet.
      onConfirmar: () => enviar.mutateAsync(cuerpo),
    });
  }

  const boton = (
    <Button
      size="lg"
      icon="send"
      loading={enviar.isPending && 'icon'}
      disabled={destinatarios.length === 0 || !disponible}
      accessibilityLabel="Enviar"
      accessibilityHint={destinatarios.length > 0 ? textoSeEnviaraA(destinatarios) : 'Añade un destinatario'}
      onPress={confirmar}
    >
      Enviar
    </Button>
  );

  // Used only while there is no draft. If the proposal fails to reload later, the text being
  // written stays on screen.
  const sinBorrador = propuesta.isError ? (
    <ErrorCarga
      text={mensajeDeError(propuesta.error)}
      onRetry={propuesta.refetch}
      loading={propuesta.isFetching}
    />
  ) : (
    <Cargando />
  );

  return (
    <>
      <Stack.Screen options={{ title: numero ? `Enviar ${numero}` : 'Enviar por email' }} />
      <SinConexionBanner dataUpdatedAt={venta.dataUpdatedAt} />
      <Pantalla footer={boton}>
        {borrador ? (
          <Quieto value={enviar.isPending}>
            <CampoDestinatarios borrador={borrador} onCambiar={cambiar} onAnadir={anadir} />
            <Campo
              label="Asunto"
              placeholder="Asunto"
              value={borrador.asunto}
              onChangeText={(asunto) => cambiar({ asunto })}
            />
            <Campo
              multiline
              numberOfLines={7}
              label="Mensaje"
              accessibilityLabel="Cuerpo del mensaje"
              placeholder="Texto del correo"
              value={borrador.cuerpo}
              onChangeText={(cuerpo) => cambiar({ cuerpo })}
            />
            <AdjuntoEmail numero={numero} />
            <AvisoBloqueo motivo={motivo} />
          </Quieto>
        ) : (
          sinBorrador
        )}
      </Pantalla>
      {hoja}
    </>
  );
}
