/*
 * Opens the appointment's event in Google Calendar through a link built from evento. Each press
 * counts up aperturas, and that count mounts SegundoToque over the button.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { externalLinks } from '@/shared/native-safe/external-links';
import { Button } from '@/shared/ui/basics/Button';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

import { gcalEventUrl } from '../../rules/citas/textos';

/** Hands the appointment's event to the system, once for a double tap. */
export function BotonCalendario({ evento }: { evento: string }) {
  // Serves as the key of SegundoToque: a new number mounts a fresh one for each opening, and at 0
  // there is none, so the first tap is free.
  const [aperturas, setAperturas] = useState(0);

  function abrir() {
    setAperturas(aperturas + 1);
    // A failed opening is swallowed: the user gets no message, and the rejection does not go
    // unhandled.
    externalLinks.open(gcalEventUrl(evento)).catch(() => undefined);
  }

  return (
    <View>
      <Button size="lg" icon="calendar" accent="#1a73e8" onPress={abrir}>
        Abrir en Google Calendar
      </Button>
      {aperturas > 0 ? <SegundoToque key={aperturas} /> : null}
    </View>
  );
}
