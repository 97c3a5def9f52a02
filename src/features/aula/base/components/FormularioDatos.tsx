/*
 * Lets a student complete and save their personal data. Edits live in `datos`, while `inicial`
 * stays the reference for unsaved changes and for the check of the birth date. Saving looks for
 * empty fields, then checks the date, then sends, and stops at the first problem. After each wait
 * it asks whether the screen is still in front before it goes on.
 */
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { shallow } from 'zustand/shallow';

import { isoDe } from '@/shared/format/calendario';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';
import { Button } from '@/shared/ui/basics/Button';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { CampoFechaEscrita } from '@/shared/ui/forms/CampoFechaEscrita';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Pantalla } from '@/shared/ui/screen/Pantalla';

import {
  avisoDe,
  avisoFaltan,
  avisoNacimiento,
  camposVacios,
  type DatosPersonales,
  perfilDe,
} from '../rules/datosPersonales';
import { putMiPerfil } from '../services/perfil';

interface FormularioDatosProps {
  /** Of the account; it is shown, never sent. */
  email: string | undefined;
  /**
   * Copied into state on the first render only: a later value does not replace what was typed, but
   * it does change what counts as unsaved.
   */
  inicial: DatosPersonales;
  /** The stored record is known, so that an empty field means an emptied one. */
  fichaLeida: boolean;
  /**
   * Runs after the success dialog is closed, and only if the screen is still in front.
   */
  onGuardado: () => void;
}

/**
 * `nacimiento` is left out because it has a field of its own, with an error and a ref.
 */
type CampoDatos = { clave: Exclude<keyof DatosPersonales, 'nacimiento'>; label: string } & TextInputProps;

/**
 * These props are spread after the default `autoCapitalize="words"`, so the DNI's 'characters'
 * wins over it.
 */
const CAMPOS: CampoDatos[] = [
  {
    clave: 'nombre',
    label: 'Nombre',
    placeholder: 'Tu nombre',
    autoComplete: 'given-name',
  },
  {
    clave: 'apellidos',
    label: 'Apellidos',
    placeholder: 'Tus apellidos',
    autoComplete: 'family-name',
  },
  {
    clave: 'dni',
    label: 'DNI / NIE',
    placeholder: '12345678A',
    keyboardType: 'numbers-and-punctuation',
    autoCapitalize: 'characters',
    autoCorrect: false,
  },
  {
    clave: 'telefono',
    label: 'Teléfono',
    placeholder: '600 000 000',
    keyboardType: 'phone-pad',
    autoComplete: 'tel',
  },
];

export function FormularioDatos({ email, inicial, fichaLeida, onGuardado }: FormularioDatosProps) {
  const [datos, setDatos] = useState(inicial);
  const [errorFecha, setErrorFecha] = useState<string | null>(null);
  const campoFecha = useRef<TextInput>(null);
  const estaDelante = useEstaDelante();
  const guardar = useMutation({ mutationFn: putMiPerfil });
  // Compares field by field, so a change that was typed back gives no warning. While a save is
  // pending or has failed the warning still applies; after a success it does not.
  useAvisoAlSalir(() => !guardar.isSuccess && !shallow(datos, inicial), {
    title: 'Salir sin guardar',
    text: 'Lo que has cambiado aún no está guardado: si sales, se puede perder.',
  });

  async function alGuardar() {
    const vacios = camposVacios(datos);
    if (vacios.length > 0) {
      const { titulo, texto } = avisoFaltan(vacios);
      return avisarDialogo(titulo, texto);
    }
    // Today goes in as an ISO date, and an empty result lets the save go on.
    const erronea = avisoNacimiento(datos, inicial, isoDe(new Date()));
    if (erronea) {
      setErrorFecha(erronea);
      // It may be out of sight.
      return campoFecha.current?.focus();
    }
    try {
      // `mutateAsync` rejects on failure, unlike `mutate`, so nothing below the `catch` runs
      // unless the data was saved.
      await guardar.mutateAsync(perfilDe(datos, fichaLeida));
    } catch (error) {
      const { titulo, texto } = avisoDe(error);
      // A student who has moved on gets a toast, since a dialog would interrupt another screen.
      return estaDelante() ? avisarDialogo(titulo, texto) : showToast(texto, 'error', titulo);
    }
    if (!estaDelante()) return;
    await avisarDialogo('Datos guardados', 'Tus datos han quedado registrados en tu ficha de persona.', 'OK');
    // Asked again because the screen may have been left while the dialog was open.
    if (estaDelante()) onGuardado();
  }

  return (
    <Pantalla
      footer={
        <Button size="lg" fullWidth disabled={guardar.isPending} onPress={() => void alGuardar()}>
          {guardar.isPending ? 'Guardando…' : 'Guardar y registrarme'}
        </Button>
      }
    >
      <Text tone="muted">
        Completa tu ficha para quedar registrado en la plataforma y poder gestionar tus trámites.
      </Text>
      <FilaDato stacked label="Email (de tu cuenta)" value={email} />
      <Quieto value={guardar.isPending}>
        {CAMPOS.map(({ clave, ...campo }) => (
          <Campo
            key={clave}
            autoCapitalize="words"
            {...campo}
            value={datos[clave]}
            onChangeText={(texto) => setDatos((antes) => ({ ...antes, [clave]: texto }))}
          />
        ))}
        <CampoFechaEscrita
          ref={campoFecha}
          label="Fecha de nacimiento"
          value={datos.nacimiento}
          error={errorFecha}
          onChangeText={(nacimiento) => {
            // The message belongs to the old text; the date is checked again at the next save.
            setErrorFecha(null);
            setDatos((antes) => ({ ...antes, nacimiento }));
          }}
        />
      </Quieto>
    </Pantalla>
  );
}
