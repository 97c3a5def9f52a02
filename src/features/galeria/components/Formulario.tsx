/*
 * Shows the form controls in different states: empty, with help, with an error, multiline,
 * read-only and with a unit at the right. Some fields are controlled through local state, while
 * those with defaultValue keep their own text. Buttons open a question and a notice, and the
 * answer to the question is printed at the end.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { avisarDialogo, preguntar } from '@/shared/ui/feedback/dialogos';
import { pedirOpcion } from '@/shared/ui/feedback/pedirOpcion';
import { Campo } from '@/shared/ui/forms/Campo';
import { CampoBoton } from '@/shared/ui/forms/CampoBoton';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Pastillas } from '@/shared/ui/forms/Pastillas';

export function Formulario() {
  const [nombre, setNombre] = useState('');
  // Matches the first element of an option pair, so 'B' stands for the pill labelled 'Coche'.
  const [permiso, setPermiso] = useState('B');
  const [coche, setCoche] = useState('');
  // Empty means no date yet: the picker shows its error from the first render until a date is
  // chosen.
  const [dia, setDia] = useState('');
  // Undefined means nothing has been answered yet and hides the last line. A null answer is
  // different: it shows the line with 'ninguna'.
  const [respuesta, setRespuesta] = useState<string | null>();

  async function ask() {
    const elegida = await preguntar({
      title: '¿Salir sin guardar?',
      text: 'Lo que has escrito se pierde.',
      buttons: [
        { key: 'seguir', text: 'Seguir editando', style: 'cancel' },
        { key: 'salir', text: 'Salir', style: 'destructive' },
      ],
    });
    // Runs only once the dialog's promise has resolved, so an earlier answer stays on screen while
    // the question is open.
    setRespuesta(elegida);
  }

  // The plate is used as both key and label, so the result of the sheet can go straight into the
  // field as its text.
  async function elegirCoche() {
    const coches = ['1234 BCD', '5678 FGH'];
    const opciones = coches.map((label) => ({ key: label, label, icon: 'truck' as const }));
    // A null result keeps the earlier choice: with '5678 FGH' in the field, closing without
    // choosing does not clear it.
    setCoche((await pedirOpcion({ titulo: 'Vehículo', opciones })) ?? coche);
  }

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
        value={coche}
        placeholder="Elige un vehículo"
        onPress={() => void elegirCoche()}
      />
      <FechaPicker
        label="Vencimiento"
        value={dia}
        onChange={setDia}
        error={dia ? null : 'Falta el vencimiento.'}
      />
      <Etiqueta silent label="Permiso">
        <Pastillas
          label="Permiso"
          options={[
            ['A', 'Moto'],
            ['B', 'Coche'],
            ['C', 'Camión'],
          ]}
          value={permiso}
          onChange={setPermiso}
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
