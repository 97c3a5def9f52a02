/*
 * Opens the training area with a fixed list of cards, drawn by the shared hub screen.
 */
import type { HubItem } from '../components/hub/HubCard';
import { HubScreen } from './HubScreen';

/**
 * Each href is a tab without a button in the bar, whose header leads back to this hub.
 */
const ITEMS: HubItem[] = [
  {
    key: 'cursos',
    label: 'Cursos',
    description: 'Catálogo y convocatorias',
    icon: 'book-open',
    href: '/(app)/(tabs)/cursos',
  },
  {
    key: 'inscripciones',
    label: 'Alumnos',
    description: 'Inscripciones y matrículas',
    icon: 'user-plus',
    href: '/(app)/(tabs)/inscripciones',
  },
  {
    key: 'contactos',
    label: 'Contactos',
    description: 'CRM de contactos',
    icon: 'book',
    href: '/(app)/(tabs)/contactos',
  },
];

export const FormacionHub = () => <HubScreen title="Formación" items={ITEMS} />;
