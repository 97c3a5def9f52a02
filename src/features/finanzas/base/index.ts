export { anotador, claveFinance, invalidarFinance } from './jobs/cache/grupos';
export { useCapturaDisponible, useEscrituraDisponible } from './hooks/useDisponible';
export { usePeriodoLista } from './hooks/usePeriodoLista';
export { useSociedad } from './hooks/useSociedad';
export * from './rules/accionesPermitidas';
export { anteriorDe } from './rules/anteriorDe';
export { detalleSociedad } from './rules/detalleSociedad';
export * from './rules/disponibilidad';
export * from './rules/errores';
export * from './rules/estadoCobro';
export { extensionDe } from './rules/extensionDe';
export { hayCambios } from './rules/hayCambios';
export { RE_NIF } from './rules/nif';
export { destinoPendiente } from './rules/pendientes';
export * from './rules/parametros';
export * from './rules/rutas';
export * from './rules/textosConfirmacion';
export { TEXTOS_ERROR } from './rules/textosError';
export {
  exigirSociedad,
  financeDelete,
  financeGet,
  financePatch,
  financePost,
  rutaFinanzas,
} from './cliente';
export { PagoCobro } from './services/pagoCobro';
export type { Emisora, Sociedad } from './services/sociedades';
export { sociedadActiva, useEmpresaActiva } from './store';
export { ConfirmarSheet, type PeticionConfirmar } from './components/ConfirmarSheet';
export { HojaInferior } from './components/HojaInferior';
export { FilasTotales } from './components/detalle/FilasTotales';
export { MarcoFormulario } from './components/MarcoFormulario';
export { SalirSinGuardar } from './components/SalirSinGuardar';
export { SinConexionBanner } from './components/SinConexionBanner';
export { useAvisoSalida } from './hooks/useAvisoSalida';
export { useConfirmar } from './hooks/useConfirmar';
export { CampoDecimal } from './components/CampoDecimal';
export { HojaTercero } from './components/tercero/HojaTercero';
export { textoDecimal } from './rules/textoDecimal';
export {
  descargarFicheroFinance,
  descargarFicheroFinancePost,
  type FicheroDescargado,
} from './services/descargas';
export { ElegirCuenta } from './components/movimiento/ElegirCuenta';
export { MovimientoSheet } from './components/movimiento/MovimientoSheet';
export { type CuentaAElegir, useCuentaElegida } from './hooks/useCuentaElegida';
export { useCuentasBancarias } from './hooks/useCuentasBancarias';
export { useInvalidarBancos } from './hooks/useInvalidarBancos';
export { etiquetaCuenta } from './rules/etiquetaCuenta';
export type { CuerpoMovimiento } from './rules/movimiento';
export type { CuentaBancaria } from './services/cuentasBancarias';
export { BarrasMensuales } from './components/cifras/BarrasMensuales';
export { Importe } from './components/cifras/Importe';
export { Acceso, Accesos } from './components/kit/Acceso';
export { ChipFiltro } from './components/kit/ChipFiltro';
export { ChipOpcion } from './components/kit/ChipOpcion';
export { DocumentoRow } from './components/kit/DocumentoRow';
export { EstadoChip } from './components/kit/EstadoChip';
export { FiltrosSheet } from './components/kit/FiltrosSheet';
export { IconoCirculo } from './components/kit/IconoCirculo';
export { Opcion } from './components/kit/Opcion';
export { PeriodoChips } from './components/kit/PeriodoChips';
export { Pildora } from './components/kit/Pildora';
export { Punto } from './components/kit/Punto';
export { BarraBusqueda } from './components/lista/BarraBusqueda';
export { FilaChips } from './components/lista/FilaChips';
export { ListaFinanzas } from './components/lista/ListaFinanzas';
export { MarcoDocumentos } from './components/lista/MarcoDocumentos';
export { useBusquedaPaginada } from './hooks/useBusquedaPaginada';
export { useFiltrosDocumentos } from './hooks/useFiltrosDocumentos';
export { useFiltrosLista } from './hooks/useFiltrosLista';
export { useListaPaginada } from './hooks/useListaPaginada';
export { COLOR_GASTOS, COLOR_INGRESOS } from './rules/barras';
export { etiquetaEstado, TINTES } from './rules/estados';
export { nombreOtraSociedad } from './rules/filaDocumento';
export { AvisoBloqueo } from './components/detalle/AvisoBloqueo';
export { CabeceraDocumento } from './components/detalle/CabeceraDocumento';
export { Enlace } from './components/detalle/Enlace';
export { impuestosDeLinea, LineasDocumento } from './components/detalle/LineasDocumento';
export { MarcoDocumento } from './components/detalle/MarcoDocumento';
export { MovimientosDocumento } from './components/detalle/MovimientosDocumento';
export { SeccionDocumento } from './components/detalle/SeccionDocumento';
