export { ChipsCategoria } from './components/ChipsCategoria';
export { ErrorTest } from './components/ErrorTest';
export { FotoPregunta } from './components/FotoPregunta';
export { PracticarBloque } from './components/PracticarBloque';
export { useCategoria } from './hooks/useCategoria';
export { fraseServidor } from './rules/fraseServidor';
export { destinoTest } from './rules/practicar';
export { precargarFotos } from './jobs/precargarFotos';
