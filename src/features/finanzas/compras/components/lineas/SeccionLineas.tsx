import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { ALaVista } from '@/shared/ui/screen/Desplazable';

import type { LineaFormulario } from '../../rules/lineas';
import { buscarCuentas } from '../../services/cuentas';
import { LineaRecibidaEditor } from './LineaRecibidaEditor';

interface SeccionLineasProps {
  lineas: LineaFormulario[];
  onChange: (lineas: LineaFormulario[]) => void;
  onAnadir: () => void;
  cuentaSugerida?: string | null;
  disabled: boolean;
  conRetencion: boolean;
}

/** The lines of a purchase, as a direct child of its `Pantalla`: a line that is added is scrolled into sight. */
export function SeccionLineas({ lineas, onChange, onAnadir, ...editor }: SeccionLineasProps) {
  // Lines also come anew when the form is rebuilt, which must not move the screen.
  const [anadida, setAnadida] = useState<{ tras: string | undefined } | null>(null);

  function anadir() {
    setAnadida({ tras: lineas.at(-1)?.key });
    onAnadir();
  }

  return (
    <>
      <TituloSeccion
        right={
          editor.disabled ? null : (
            <Button variant="ghost" size="sm" icon="plus" accessibilityLabel="Añadir línea" onPress={anadir}>
              Añadir
            </Button>
          )
        }
      >
        Líneas
      </TituloSeccion>
      {lineas.map((linea, indice) => (
        <ALaVista key={linea.key} still={!anadida || anadida.tras !== lineas[indice - 1]?.key}>
          <LineaRecibidaEditor
            {...editor}
            indice={indice}
            linea={linea}
            buscarCuentas={buscarCuentas}
            onChange={(nueva) => onChange(lineas.map((una) => (una === linea ? nueva : una)))}
            onQuitar={lineas.length > 1 ? () => onChange(lineas.filter((una) => una !== linea)) : undefined}
          />
          {/* When a line goes, the bin of the next one comes under the finger. */}
          <SegundoToque key={indice} />
        </ALaVista>
      ))}
    </>
  );
}
