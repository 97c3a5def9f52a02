/*
 * Puts ContactosDashboard in its tab without reading any params.
 */
import { ContactosDashboard } from '@/features/contactos/screens/ContactosDashboard';

export default function ContactosTab() {
  return <ContactosDashboard />;
}
