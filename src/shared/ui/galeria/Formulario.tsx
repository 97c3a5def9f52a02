import { useState } from 'react';

import { Button } from '../Button';
import { Campo } from '../Campo';
import { avisarDialogo, preguntar } from '../dialogos';
import { Text } from '../Text';

export function Formulario() {
  const [nombre, setNombre] = useState('');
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
