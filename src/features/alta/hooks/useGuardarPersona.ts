/*
 * Creates a person on the platform from the document that was read and the contact details of the
 * form, and hands the result on through `onDone`. `guardar` checks the form locally and then runs
 * `crear` inside `paginas.mientras`. `crear` awaits the new person, starts storing the faces,
 * reports the person and only then waits for the faces. A failure is told in `error` while the
 * step is in front, and in a toast once it is not.
 */
import { useMutation } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { refrescarDocumentos } from '@/features/contactos';
import { guardarCaras, submitIdentidad, type useTemporales } from '@/features/identity-scan';
import { juntar } from '@/shared/format/texto';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { datosFichaDesdeDocumento, errorDeNumero, personaDesdeDocumento } from '../rules/documento';
import { hayCaras } from '../rules/lectura';
import { errorPersona } from '../rules/mensajeError';
import { type PasoPersona, vistaDe } from '../rules/pasoPersona';
import { crearPersona, type PersonaNueva } from '../services/personas';
import type { PersonaElegida } from '../types';

const ORIGEN_IDENTIDAD = { nfc: 'nfc', qr: 'qr_midni', foto: 'ocr', manual: 'manual' } as const;
const TIPO_IDENTIDAD = { DNI: 'DNI', NIE: 'NIE', Pasaporte: 'PASAPORTE' } as const;

/** Creates the person of the form. Their identity record and the faces of their document follow in the background. */
export function useGuardarPersona(
  paso: PasoPersona,
  paginas: ReturnType<typeof useTemporales>,
  onDone: (persona: PersonaElegida) => void,
) {
  const navigation = useNavigation();
  const estaDelante = useEstaDelante();
  const creacion = useMutation({ mutationFn: crearPersona });
  /** `vez` tells a refusal from the same one before it. */
  const [error, setError] = useState({ texto: '', vez: 0 });
  const decir = (texto: string) => setError(({ vez }) => ({ texto, vez: vez + 1 }));

  async function crear(persona: PersonaNueva) {
    const { data } = paso;
    const { caras } = vistaDe(paso);
    const { dni_nie: numero, tipo_documento: tipo, origen } = persona;
    // A rejection here ends the step before any identity or face is sent, since both hang on a
    // person who exists.
    const creada = await creacion.mutateAsync(persona);
    // Kept as a promise, not awaited here, so that `onDone` does not wait for the upload.
    const guardadas = guardarCaras({
      numero,
      tipo,
      caras,
      // Number and kind come from the person, not from the raw reading: " x-1234567 l" read as a
      // DNI is filed as X1234567L, a NIE.
      antes: () => submitIdentidad({ ...data, numero, tipo: TIPO_IDENTIDAD[tipo] }, ORIGEN_IDENTIDAD[origen]),
      // The screen, not this step: the step is gone by then.
      sigueDelante: () => navigation.isFocused(),
    });
    // Whoever left during the request is not pulled onwards, but the faces are still waited for
    // below.
    if (estaDelante())
      onDone({
        personaId: creada.persona_id,
        nombre: juntar(' ', persona.nombre, persona.apellido1, persona.apellido2),
        documento: numero,
        datos: datosFichaDesdeDocumento(data),
        fichas: creada.fichas_en_alcance,
        conFotos: Boolean(caras.anverso && caras.reverso),
      });
    await guardadas;
    // On a slow line the wizard has opened the contact's sheet by now.
    if (hayCaras(caras)) refrescarDocumentos();
  }

  function guardar() {
    const persona = personaDesdeDocumento(paso.data, vistaDe(paso), paso.origen);
    if (!persona) return decir('Faltan el número de documento y el nombre.');
    const rechazo = errorDeNumero(persona);
    // Also runs when the number is accepted: the empty text clears the refusal of an earlier
    // attempt before the new one starts.
    decir(rechazo ?? '');
    if (rechazo) return;
    paginas
      .mientras(() => crear(persona))
      .catch((fallo: unknown) =>
        estaDelante() ? decir(errorPersona(fallo)) : showToast(errorPersona(fallo), 'error'),
      );
  }

  return { guardar, guardando: creacion.isPending, error, olvidarError: () => decir('') };
}
