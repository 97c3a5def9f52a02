import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import type { Padre } from '../../services/firmas';
import { Paso } from '../Paso';

interface FormularioPadreProps {
  preparando: boolean;
  error: string | null;
  onContinuar: (padre: Padre) => void;
  onMasTarde: () => void;
}

export function FormularioPadre({ preparando, error, onContinuar, onMasTarde }: FormularioPadreProps) {
  const [nombre, setNombre] = useState('');
  const [documento, setDocumento] = useState('');
  const padre = { nombre: nombre.trim(), dni_nie: documento.trim().toUpperCase() || null };
  return (
    <Paso
      titulo="Es menor de edad"
      subtitulo="Firma también su padre, madre o tutor."
      accion={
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
      salida={{ texto: 'Firmar más tarde', onPress: onMasTarde }}
    >
      <Campo label="Nombre y apellidos" autoCapitalize="words" value={nombre} onChangeText={setNombre} />
      <Campo
        label="DNI / NIE"
        autoCapitalize="characters"
        autoCorrect={false}
        value={documento}
        onChangeText={setDocumento}
      />
    </Paso>
  );
}
