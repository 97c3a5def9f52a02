import type { Stack } from 'expo-router';
import type { ComponentProps } from 'react';

import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { tone } from '@/shared/ui/theme/tokens';

type Options = ComponentProps<typeof Stack.Screen>['options'];

const hidden = { headerShown: false } satisfies Options;

const titled = (title: string, tint: string = tone.navy, shadow = false) =>
  ({
    headerShown: true,
    title,
    headerBackTitle: 'Volver',
    headerStyle: { backgroundColor: tone.white },
    headerTintColor: tint,
    headerShadowVisible: shadow,
  }) satisfies Options;

/** The screens of the signed-in group and their headers. */
export const appScreens: Record<string, Options> = {
  index: hidden,
  '(tabs)': hidden,
  '(profesor)': hidden,
  '(alumno)': hidden,
  '(finance)': hidden,
  'recibo/[id]': titled('Detalle Recibo', KovriColors.blue, true),
  'contacto/crear': titled('Nuevo Contacto'),
  // It has a swipe of its own, which waits while a chip is being read.
  'contacto/[id]': { ...titled('Contacto'), fullScreenGestureEnabled: false },
  'alumno/nuevo': titled('Nuevo alumno'),
  'alta/index': titled('Nueva alta'),
  'escanear-captura': titled('Escanear captura'),
  'asistencia-sesion': { ...titled('Pasar lista'), headerBackTitle: 'Atras' },
  'curso/[id]': titled('Curso'),
  'fichaje-profesor': hidden,
  'mi-jornada': titled('Mi jornada'),
  'clases-hoy': titled('Clases de hoy'),
  'gestoria/citas': titled('Citas gestoría'),
  'gestoria/cita/[id]': titled('Detalle cita'),
  'gestoria/tramite-nuevo': titled('Nuevo trámite'),
  'gestoria/tramite/[id]/captura': titled('Captura de trámite'),
  // These set their own header. Until their code has loaded, it would show the name of the route.
  'profesor-horas/[personaId]': { title: 'Horas del profesor' },
  identidades: { title: 'Identidades' },
  'escanear-dni': { title: 'Escanear DNI' },
  'wrong-app': hidden,
};
