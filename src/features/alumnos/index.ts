export { escanerFichaActivado, setEscanerFicha } from './escanerFicha';
