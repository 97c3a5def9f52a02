/*
 * Opens the app's layers from a column of buttons: option sheet, notice, confirmation, sheets and
 * toasts. The sheets mounted here are shown through boolean flags, while the option, notice and
 * confirmation calls are awaited as promises. The results of the option sheet and the notice go to
 * respuesta, which is printed both on the page and inside the cancel sheet, so it can be read from
 * either.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { avisar } from '@/shared/ui/feedback/avisar';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { pedirOpcion } from '@/shared/ui/feedback/pedirOpcion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';

import { HojaAlumnos } from './HojaAlumnos';

/**
 * Returns the promise untouched, so the caller decides what the absence of a choice means. Only
 * the option that removes the image carries the 'peligro' tone.
 */
function pedirOrigen() {
  return pedirOpcion({
    titulo: 'Añadir documento',
    texto: 'Elige de dónde sale la imagen.',
    opciones: [
      { key: 'camara', label: 'Hacer una foto', sub: 'Con la cámara del teléfono', icon: 'camera' },
      { key: 'galeria', label: 'Elegir de la galería', icon: 'image' },
      { key: 'borrar', label: 'Quitar la imagen', icon: 'trash-2', tono: 'peligro' },
    ],
  });
}

/**
 * The main button of the cancel sheet only shows an error toast and leaves the sheet open, which
 * lets a toast be seen together with a sheet.
 */
export function Hojas() {
  // One flag per mounted sheet: the three stay in the tree and learn through visible whether to
  // show.
  const [abierta, setAbierta] = useState(false);
  const [completa, setCompleta] = useState(false);
  const [eligiendo, setEligiendo] = useState(false);
  // Lives here rather than in the sheet, and closing does not reset it, so a typed reason is still
  // there when the sheet opens again.
  const [motivo, setMotivo] = useState('');
  const [respuesta, setRespuesta] = useState('');

  // Called from the page and from inside the open sheet, so it also tries one layer on top of
  // another. A result of 'camara' prints 'Opción: camara', and null prints 'Opción: ninguna'.
  async function pedir() {
    setRespuesta(`Opción: ${(await pedirOrigen()) ?? 'ninguna'}`);
  }

  // The await holds back 'Aviso leído' until the notice's promise resolves.
  async function avisarListo() {
    await avisar({ titulo: 'Firma enviada', texto: 'El alumno ya la ve en su app.', icon: 'check' });
    setRespuesta('Aviso leído');
  }

  // Asks from within the cancel sheet. The answer is not written to respuesta: its one effect is
  // whether that sheet closes.
  async function preguntarSalida() {
    const anular = await confirmar({
      title: '¿Anular la clase?',
      yes: 'Anular',
      no: 'Volver',
      danger: true,
    });
    // On a no the sheet stays as it was, with the typed reason in place.
    if (anular) setAbierta(false);
  }

  return (
    <>
      <Button variant="outline" onPress={() => void pedir()}>
        Pedir opción
      </Button>
      <Button variant="outline" onPress={() => void avisarListo()}>
        Avisar
      </Button>
      <Button variant="outline" onPress={() => setAbierta(true)}>
        Abrir hoja
      </Button>
      <Button variant="outline" onPress={() => setEligiendo(true)}>
        Elegir de una lista
      </Button>
      <Button variant="outline" onPress={() => setCompleta(true)}>
        Abrir a pantalla completa
      </Button>
      <Button variant="ghost" onPress={() => showToast('Clase guardada', 'success')}>
        Toast correcto
      </Button>
      <Button
        variant="ghost"
        onPress={() => showToast('Sin conexión. Inténtalo de nuevo.', 'error', 'No se pudo guardar')}
      >
        Toast de error
      </Button>
      <Button variant="ghost" onPress={() => showToast('Quedan 2 días para la ITV', 'warning')}>
        Toast de aviso
      </Button>
      <Button variant="ghost" onPress={() => showToast('Hay una versión nueva')}>
        Toast de información
      </Button>
      <Text>{respuesta}</Text>

      <HojaAlumnos visible={eligiendo} onClose={() => setEligiendo(false)} />

      <HojaCompleta
        visible={completa}
        onClose={() => setCompleta(false)}
        title="Agendar clase"
        footer={<Button size="lg">Agendar</Button>}
      >
        <Campo label="Alumno" placeholder="Busca por nombre" />
      </HojaCompleta>

      <Hoja
        visible={abierta}
        onClose={() => setAbierta(false)}
        title="Cancelar clase"
        footer={
          <Button
            size="lg"
            variant="destructive"
            onPress={() => showToast('Sin conexión. Inténtalo de nuevo.', 'error')}
          >
            Cancelar la clase
          </Button>
        }
      >
        <Campo label="Motivo (opcional)" multiline value={motivo} onChangeText={setMotivo} />
        <Button variant="outline" onPress={() => void pedir()}>
          Adjuntar justificante
        </Button>
        <Button variant="ghost" onPress={() => void preguntarSalida()}>
          Anular del todo
        </Button>
        <Text tone="muted">{respuesta}</Text>
      </Hoja>
    </>
  );
}
