/*
 * Opens the driving school's area: a fixed list of cards for the shared hub screen, which lays
 * them out and hands them the navigation.
 */
import type { HubItem } from '../components/hub/HubCard';
import { HubScreen } from './HubScreen';

/**
 * These routes are tabs that GestionTabs registers without a button in the bar.
 */
const ITEMS: HubItem[] = [
  {
    key: 'profesores',
    label: 'Profesores',
    description: 'Profesores y disponibilidad',
    icon: 'users',
    href: '/(app)/(tabs)/profesores',
  },
  {
    key: 'vehiculos',
    label: 'Vehículos',
    description: 'Flota de la autoescuela',
    icon: 'truck',
    href: '/(app)/(tabs)/flota',
  },
  {
    key: 'asistencia',
    label: 'Asistencia',
    description: 'Control de asistencia',
    icon: 'clipboard',
    href: '/(app)/(tabs)/asistencia',
  },
];

export const AutoescuelaHub = () => <HubScreen title="Autoescuela" items={ITEMS} />;
