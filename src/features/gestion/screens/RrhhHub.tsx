/*
 * Declares the entries of the RRHH menu as plain data and hands them to HubScreen, which does the
 * drawing.
 */
import type { HubItem } from '../components/hub/HubCard';
import { HubScreen } from './HubScreen';

/**
 * Segments in parentheses are expo-router groups: they take part in choosing the layout, but are
 * not part of the URL.
 */
const ITEMS: HubItem[] = [
  {
    key: 'personal',
    label: 'Personal',
    description: 'Empleados y equipos',
    icon: 'user-check',
    href: '/(app)/(tabs)/personal',
  },
  {
    key: 'recibos',
    label: 'Recibos',
    description: 'Recibos de pago',
    icon: 'file-text',
    href: '/(app)/(tabs)/recibos',
  },
  {
    key: 'nominas',
    label: 'Nóminas',
    description: 'Nóminas mensuales',
    icon: 'dollar-sign',
    href: '/(app)/(tabs)/nominas',
  },
  {
    key: 'pagos',
    label: 'Pagos',
    description: 'Pagos y transferencias',
    icon: 'credit-card',
    href: '/(app)/(tabs)/pagos',
  },
];

export const RrhhHub = () => <HubScreen title="RRHH" items={ITEMS} />;
