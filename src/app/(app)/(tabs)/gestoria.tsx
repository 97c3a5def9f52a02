/*
 * Puts GestoriaHub in its tab; the route itself decides nothing.
 */
import { GestoriaHub } from '@/features/gestion/screens/GestoriaHub';

export default function Gestoria() {
  return <GestoriaHub />;
}
