export { fetchMisSolicitudes } from './services/solicitudes';
