import { useMutation } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { refrescarFicha } from '@/features/contactos';
import { type DocumentoLeido, escanearDocumento } from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import type { Feedback } from '@/shared/ui/feedback/FeedbackModal';
import { showToast } from '@/shared/ui/feedback/showToast';

import { numeroDe } from '../../rules/documento';
import { hayCaras } from '../../rules/lectura';
import { adjuntarCaras, type AlumnoGuardado } from '../../jobs/extras';

const GUARDADOS = 'Los datos se han guardado correctamente.';

export type Desenlace = ReturnType<typeof useDesenlace>;

/** Tells how the saving of a student ended, and takes the photos of their document that may follow it. */
export function useDesenlace() {
  const router = useRouter();
  const volver = useVolver();
  const estaDelante = useEstaDelante();
  const [feedback, setFeedback] = useState<Feedback | null>(null);
  /** Stored or queued: there is no way back to the form, which would save the student twice. */
  const [creado, setCreado] = useState(false);
  /** The record as it was last written: what is typed after that is not saved. */
  const [guardado, setGuardado] = useState<DocumentoLeido | null>(null);
  /** Whose faces the camera sends, on a phone without a document scanner. */
  const [enCamara, setEnCamara] = useState<AlumnoGuardado | null>(null);
  /** Whose document is scanned once the dialog has gone: an iPhone would close the scanner along with it. */
  const [porEscanear, setPorEscanear] = useState<AlumnoGuardado | null>(null);

  function mostrar(aviso: Feedback) {
    if (estaDelante()) setFeedback(aviso);
    else if (aviso.variant !== 'success')
      showToast(aviso.message || aviso.title, aviso.variant === 'error' ? 'error' : 'info', aviso.title);
  }

  const accion = (label: string, style: 'primary' | 'secondary', hacer: () => void) => ({
    label,
    style,
    onPress() {
      setFeedback(null);
      hacer();
    },
  });
  const verFicha = ({ id }: AlumnoGuardado, style: 'primary' | 'secondary') =>
    id ? [accion('Ver ficha', style, () => router.replace(`/contacto/${id}`))] : [];

  function mostrarFinal(title: string, message: string, alumno: AlumnoGuardado) {
    const actions = [...verFicha(alumno, 'primary'), accion('Listo', 'secondary', volver)];
    mostrar({ variant: 'success', title, message, actions });
  }

  /** Gives whether every face taken was stored; null when the camera has taken over, and will tell the end. */
  async function escanear(alumno: AlumnoGuardado) {
    const caras = await escanearDocumento();
    if (caras) return hayCaras(caras) && adjuntarCaras(alumno, caras, estaDelante);
    if (estaDelante()) setEnCamara(alumno);
    return null;
  }

  const fotografiarDocumentoContacto = useMutation({
    async mutationFn(alumno: AlumnoGuardado) {
      if (await escanear(alumno))
        mostrarFinal('Documento adjuntado', 'Anverso/reverso guardados en la identidad.', alumno);
    },
  });

  function mostrarExito(title: string, alumno: AlumnoGuardado, { ofrecerFotos = false } = {}) {
    setGuardado(alumno.data);
    const fotos = accion('Fotografiar documento', 'primary', () => setPorEscanear(alumno));
    const actions = [
      ...(ofrecerFotos && numeroDe(alumno.data) ? [fotos] : []),
      ...verFicha(alumno, 'secondary'),
      accion('Volver', 'secondary', volver),
    ];
    mostrar({ variant: 'success', title, message: GUARDADOS, actions });
  }

  return {
    feedback,
    creado,
    guardado,
    enCamara,
    subiendo: porEscanear !== null || fotografiarDocumentoContacto.isPending,
    marcarCreado: () => setCreado(true),
    escanear,
    mostrarExito,
    mostrarError: (title: string, message: string) => mostrar({ variant: 'error', title, message }),
    mostrarEnCola(conFotos: boolean) {
      const perdidas =
        ' Las fotos del documento no se han guardado: hazlas desde su ficha cuando haya conexión.';
      const title = 'Guardado offline';
      const message = `Se sincronizará cuando haya conexión.${conFotos ? perdidas : ''}`;
      const actions = [accion('Aceptar', 'primary', volver)];
      // Whose session has ended is led to the login: neither this screen's dialog nor a toast is seen there.
      if (useAuthStore.getState().user === null) void avisarDialogo(title, message);
      else mostrar({ variant: 'info', title, message, actions });
    },
    cerrar() {
      setFeedback(null);
      if (creado && feedback) volver();
    },
    alCerrarse() {
      if (porEscanear && estaDelante()) fotografiarDocumentoContacto.mutate(porEscanear);
      setPorEscanear(null);
    },
    cerrarCamara(enviadas: number) {
      if (!enCamara) return;
      setEnCamara(null);
      if (enCamara.id) refrescarFicha(enCamara.id);
      const todo = enCamara.conIdentidad && enviadas > 0;
      mostrarFinal(
        'Alumno dado de alta',
        todo ? 'Datos, identidad y documento guardados.' : GUARDADOS,
        enCamara,
      );
    },
  };
}
