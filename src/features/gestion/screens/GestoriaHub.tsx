/*
 * Opens the gestoría's area with a fixed list of cards and a subtitle, drawn by the shared hub
 * screen.
 */
import type { HubItem } from '../components/hub/HubCard';
import { HubScreen } from './HubScreen';

/**
 * The last card is disabled and has no href, so it carries no route to open.
 */
const ITEMS: HubItem[] = [
  {
    key: 'tramite-nuevo',
    label: 'Nuevo trámite',
    description: 'Alta guiada en mostrador',
    icon: 'plus-circle',
    href: '/(app)/gestoria/tramite-nuevo',
  },
  {
    key: 'citas',
    label: 'Citas',
    description: 'Agenda con la gestoria',
    icon: 'calendar',
    href: '/(app)/gestoria/citas',
  },
  {
    key: 'tramites',
    label: 'Tramites',
    description: 'Expedientes y gestiones',
    icon: 'file-text',
    disabled: true,
  },
];

export const GestoriaHub = () => (
  <HubScreen title="Gestoria" subtitle="Alta de tramites en mostrador y agenda de citas." items={ITEMS} />
);
