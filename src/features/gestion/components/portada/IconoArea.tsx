/*
 * Picks the icon of an area by its exact key, and falls back to `IconoGestoria` for any other
 * string.
 */
import { Icono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';

import { IconoGestoria } from '../tabs/IconoGestoria';

export function IconoArea({ area }: { area: string }) {
  if (area === 'autoescuela') return <IconoCoche size={34} color="#0284c7" />;
  if (area === 'formacion') return <Icono name="book-open" size={30} color="#dc2626" />;
  return <IconoGestoria size={34} />;
}
