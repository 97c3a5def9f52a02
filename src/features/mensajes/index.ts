export { MensajesFab } from './components/MensajesFab';
