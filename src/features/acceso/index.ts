export { BotonGoogle } from './components/BotonGoogle';
export { FormularioAcceso } from './components/FormularioAcceso';
export { Separador } from './components/Separador';
export { useCambiarIdentidad } from './hooks/useCambiarIdentidad';
export { useGoogleAuthCallback } from './hooks/useGoogleAuthCallback';
export { usePerfilesApp } from './hooks/usePerfilesApp';
export { useMisIdentidades } from './queries';
export { identidadToActiva } from './rules/identidadToActiva';
export { fetchMisIdentidades, type Identidad } from './services/identidades';
