export { GoogleIcon } from './components/GoogleIcon';
export { useCambiarIdentidad } from './hooks/useCambiarIdentidad';
export { useGoogleAuthCallback } from './hooks/useGoogleAuthCallback';
export { usePerfilesApp } from './hooks/usePerfilesApp';
export { useMisIdentidades } from './queries';
export { identidadToActiva } from './rules/identidadToActiva';
export { fetchMisIdentidades, type Identidad } from './services/identidades';
