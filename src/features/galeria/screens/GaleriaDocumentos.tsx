/*
 * Mounts one piece of the document scanning feature at a time, picked by a name from the caller,
 * with sample data. The results the pieces hand back are kept in local state and printed as JSON,
 * so they can be read on screen.
 */
import { useState } from 'react';

import {
  AlumnoDataForm,
  CapturaDocumentosModal,
  type DocumentoLeido,
  useOrigenDni,
} from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { ToastHost } from '@/shared/ui/feedback/ToastHost';
import { Pantalla } from '@/shared/ui/screen/Pantalla';

/**
 * Both the starting value and what onCancel restores, so it must not be mutated.
 */
const PERSONA: DocumentoLeido = {
  tipo: 'DNI',
  numero: '99999999R',
  nombre: 'CARMEN',
  apellido1: 'ESPAÑOLA',
  fechaNacimiento: '1980-01-01',
};

/**
 * The label is fixed, so the text can be found whatever value it prints.
 */
const Resultado = ({ valor }: { valor: unknown }) => (
  <Text accessibilityLabel="Resultado">{JSON.stringify(valor)}</Text>
);

function Formulario({ docMode = false }) {
  const [data, setData] = useState(PERSONA);
  return (
    <AlumnoDataForm
      data={data}
      onChangeData={setData}
      onSave={() => {}}
      onCancel={() => setData(PERSONA)}
      isSaving={false}
      docMode={docMode}
      extra={<Resultado valor={data} />}
    />
  );
}

/**
 * The modal is open from the first render. With enviar no onCaptured is passed, so only onClose
 * reports back here.
 */
function Captura({ enviar = false }) {
  const [abierta, setAbierta] = useState(true);
  const [valor, setValor] = useState<unknown>(null);
  // Both endings pass through here: a capture stores its result, a plain close stores 'cerrada'.
  const cerrar = (resultado: unknown) => {
    setAbierta(false);
    setValor(resultado);
  };
  return (
    <Pantalla headerless>
      <Button onPress={() => setAbierta(true)}>Fotografiar</Button>
      <Resultado valor={valor} />
      <CapturaDocumentosModal
        visible={abierta}
        documento="12345678Z"
        onClose={() => cerrar('cerrada')}
        onCaptured={enviar ? undefined : cerrar}
      />
    </Pantalla>
  );
}

/**
 * The hook also returns an element, which has to be rendered here for its camera to be part of the
 * screen.
 */
function Tarjeta() {
  const origen = useOrigenDni({ camaraTarjeta: true });
  // Undefined until a choice resolves, so a null result is still printed.
  const [valor, setValor] = useState<unknown>();
  return (
    <Pantalla headerless>
      <Button onPress={() => void origen.elegir('permiso de conducir').then(setValor)}>Elegir</Button>
      {valor === undefined ? null : <Resultado valor={valor} />}
      {origen.camaraElemento}
    </Pantalla>
  );
}

/**
 * Each entry is a component of its own, so moving from 'formulario' to 'capturado' remounts the
 * form and starts again from PERSONA. Defining them outside the render keeps the state of the
 * mounted piece between renders.
 */
const PIEZAS = {
  formulario: () => <Formulario />,
  capturado: () => <Formulario docMode />,
  captura: () => <Captura />,
  envio: () => <Captura enviar />,
  tarjeta: () => <Tarjeta />,
};

export function GaleriaDocumentos({ pieza = 'formulario' }: { pieza?: string }) {
  const Pieza = PIEZAS[pieza as keyof typeof PIEZAS] ?? PIEZAS.formulario;
  return (
    <>
      <Pieza />
      <ToastHost />
    </>
  );
}
