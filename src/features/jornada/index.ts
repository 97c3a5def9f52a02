export { useJornadaGate } from './hooks/useJornadaGate';
