import { usePreventRemove } from 'expo-router/react-navigation';
import { useState } from 'react';

import { nombreCompletoChip, type ResultadoEscaneo, submitIdentidad } from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import type { Lectura } from '../rules/formulario';

const YA_REGISTRADO =
  'ya está en la base de datos. Sus datos se han precargado y al guardar se ACTUALIZARÁ la ficha.';

/** The two readers of the new contact's form. Their photos are of no use here, and are deleted at once. */
export function useLectores(onLectura: (lectura: Lectura) => void) {
  const estaDelante = useEstaDelante();
  const [paso, setPaso] = useState<'chip' | 'foto' | 'comprobando' | null>(null);
  const cerrar = () => setPaso(null);
  const conSesion = useAuthStore((state) => state.user !== null);
  // The way back from a reader leads to the form, with what was typed into it; the way to the login is open.
  usePreventRemove(conSesion && (paso === 'chip' || paso === 'foto'), cerrar);

  async function prefillDesdeChip({ success, data }: ResultadoEscaneo) {
    deleteTemporary(data?.fotoUri);
    if (!success || !data) return cerrar();
    setPaso('comprobando');
    const registro = await submitIdentidad(data, 'nfc').catch(() => null);
    const contacto = registro?.vinculaciones?.contacto;
    const nombre = nombreCompletoChip(data);
    onLectura({ nombre, documento: data.numero, tipo: data.tipo, contacto });
    cerrar();
    if (contacto && estaDelante())
      void avisarDialogo('Contacto ya registrado', `${contacto.nombre_completo || nombre} ${YA_REGISTRADO}`);
  }

  function prefillDesdeFoto({ photoUri, ...lectura }: Lectura & { photoUri: string }) {
    deleteTemporary(photoUri);
    onLectura(lectura);
    cerrar();
  }

  return {
    paso,
    abrir: (lector: 'chip' | 'foto') => setPaso(lector),
    cerrar,
    prefillDesdeChip,
    prefillDesdeFoto,
  };
}
