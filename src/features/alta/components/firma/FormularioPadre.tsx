/*
 * Asks for the adult who signs along with a minor. The fields keep the text as typed, and
 * `onContinuar` gets a tidied copy. The preparation and its error belong to the caller, so after a
 * failure the form still holds what was written.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import type { Padre } from '../../services/firmas';
import { Paso } from '@/shared/ui/screen/Paso';

interface FormularioPadreProps {
  preparando: boolean;
  error: string | null;
  onContinuar: (padre: Padre) => void;
  /**
   * Leaves without handing over any data.
   */
  onMasTarde: () => void;
}

export function FormularioPadre({ preparando, error, onContinuar, onMasTarde }: FormularioPadreProps) {
  const [nombre, setNombre] = useState('');
  const [documento, setDocumento] = useState('');
  // Worked out on each render: ' 12a ' becomes '12A', and blanks alone become null.
  const padre = { nombre: nombre.trim(), dni_nie: documento.trim().toUpperCase() || null };
  // The name needs three characters after trimming, so ' Al ' keeps the button disabled. The
  // document is optional and its form is not checked here.
  return (
    <Paso
      title="Es menor de edad"
      text="Firma también su padre, madre o tutor."
      action={
        <>
          {error ? <LineaAviso tone="danger">{error}</LineaAviso> : null}
          <Button
            size="lg"
            disabled={padre.nombre.length < 3}
            loading={preparando}
            onPress={() => onContinuar(padre)}
          >
            Continuar
          </Button>
        </>
      }
      exit={{ text: 'Firmar más tarde', onPress: onMasTarde }}
    >
      <Quieto value={preparando}>
        <Campo label="Nombre y apellidos" autoCapitalize="words" value={nombre} onChangeText={setNombre} />
        <Campo
          label="DNI / NIE"
          autoCapitalize="characters"
          autoCorrect={false}
          value={documento}
          onChangeText={setDocumento}
        />
      </Quieto>
    </Paso>
  );
}
