/*
 * Puts the form fields on one screen, some tied to state and some with only a starting value. The
 * dialogs are asked through promises: a press starts an async function, which waits for the answer
 * and stores it, and the new state draws it.
 */
import { useState } from 'react';

import { Button } from '../Button';
import { Campo } from '../Campo';
import { CampoBoton } from '../CampoBoton';
import { avisarDialogo, preguntar } from '../dialogos';
import { Etiqueta } from '../Etiqueta';
import { FechaPicker } from '../FechaPicker';
import { Pastillas } from '../Pastillas';
import { pedirOpcion } from '../pedirOpcion';
import { Text } from '../Text';

export function Formulario() {
  const [nombre, setNombre] = useState('');
  const [permiso, setPermiso] = useState('B');
  const [coche, setCoche] = useState('');
  const [dia, setDia] = useState('');
  // Three cases: `undefined` until a question has been answered, which draws no line; `null` for
  // an answer without a button, drawn as 'ninguna'; otherwise the `clave` of the chosen button,
  // such as 'salir'.
  const [respuesta, setRespuesta] = useState<string | null>();

  async function ask() {
    const elegida = await preguntar({
      titulo: '¿Salir sin guardar?',
      texto: 'Lo que has escrito se pierde.',
      botones: [
        { clave: 'seguir', texto: 'Seguir editando', estilo: 'cancel' },
        { clave: 'salir', texto: 'Salir', estilo: 'destructive' },
      ],
    });
    setRespuesta(elegida);
  }

  async function elegirCoche() {
    const coches = ['1234 BCD', '5678 FGH'];
    // `as const` keeps the icon's type at 'truck'; as a plain `string` it would not fit a list of
    // icon names.
    const opciones = coches.map((label) => ({ key: label, label, icon: 'truck' as const }));
    // Null or undefined from the picker leaves the car as it was: with '1234 BCD' chosen before,
    // `null ?? coche` sets '1234 BCD' again.
    setCoche((await pedirOpcion({ titulo: 'Vehículo', opciones })) ?? coche);
  }

  // The date's error hangs on `dia` alone, so it stands there from the start and goes with the
  // first date.
  return (
    <>
      <Campo label="Nombre" placeholder="Nombre y apellidos" value={nombre} onChangeText={setNombre} />
      <Campo label="Teléfono" help="Con prefijo si no es de España" keyboardType="phone-pad" />
      <Campo label="Matrícula" defaultValue="1234 BC" error="A la matrícula le falta una letra." />
      <Campo
        label="Km de salida"
        defaultValue="48210"
        inputMode="numeric"
        right={<Text tone="muted">km</Text>}
      />
      <CampoBoton
        label="Vehículo"
        valor={coche}
        placeholder="Elige un vehículo"
        onPress={() => void elegirCoche()}
      />
      <FechaPicker
        label="Vencimiento"
        value={dia}
        onChange={setDia}
        error={dia ? null : 'Falta el vencimiento.'}
      />
      <Etiqueta muda label="Permiso">
        <Pastillas
          label="Permiso"
          opciones={[
            ['A', 'Moto'],
            ['B', 'Coche'],
            ['C', 'Camión'],
          ]}
          valor={permiso}
          onElegir={setPermiso}
        />
      </Etiqueta>
      <Campo label="Observaciones" multiline placeholder="Opcional" />
      <Campo label="Centro" defaultValue="Autoescuela Norte" editable={false} />
      <Button variant="outline" onPress={() => void ask()}>
        Preguntar
      </Button>
      <Button
        variant="ghost"
        onPress={() => void avisarDialogo('Error', 'Por favor, introduce email y contraseña')}
      >
        Avisar
      </Button>
      {respuesta !== undefined ? <Text>Respuesta: {respuesta ?? 'ninguna'}</Text> : null}
    </>
  );
}
