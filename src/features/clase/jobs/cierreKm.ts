/*
 * Runs the closing of a class's odometer readings outside React: a store holds what the screen
 * shows, and the returned functions change it. A photo goes from hacerFoto through enviar, which
 * puts the reading up for checking; guardar then goes through guardarValor to enviar again. Each
 * request is first turned into a PasoKm, and enviar acts on it: finish, tell an error, show a
 * reading or ask for confirmation. Photo files stay until the caller runs borrarFotos.
 */
import { createStore } from 'zustand';

import { filePicker } from '@/shared/native-safe/file-picker';
import { files } from '@/shared/native-safe/files';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { cifraKm, distanciaKm, leerKmSalida, parseKm } from '../rules/km';
import {
  type PasoKm,
  type Permisos,
  SIN_GUARDAR,
  trasFallo,
  trasFoto,
  trasValor,
} from '../rules/respuestaKm';
import type { EstadoKm } from '../services/km';
import { enviarKmFoto, enviarKmValor, type ResultadoKm } from '../services/lecturaKm';
import { terminarCierre } from './terminarCierre';

interface Lecturas {
  salida: string;
  /** The departure is that of the class's start. */
  salidaFija: boolean;
  /** Null until it is touched: so long it follows the departure. */
  llegada: string | null;
  /** The last photo and what was read from it. Every later save names it. */
  pendiente: { lectura: ResultadoKm; uri: string } | null;
  enviando: boolean;
}

interface Pantalla {
  estaDelante(): boolean;
  salir(): void;
}

export type CierreKm = ReturnType<typeof crearCierreKm>;

/** The readings that close one class, from the first turn of a drum to the stored arrival. */
export function crearCierreKm(claseId: number, estado: EstadoKm, { estaDelante, salir }: Pantalla) {
  const alEmpezar = estado.inicio?.km_salida ?? null;
  // The departure is the one given at the start, else the vehicle's odometer; an odometer that is
  // missing, 0 or negative leaves it empty. So 45210 gives '45210' and -3 gives ''.
  const store = createStore<Lecturas>(() => ({
    salida: String(alEmpezar ?? (Math.max(estado.vehiculo?.km_actual ?? 0, 0) || '')),
    salidaFija: alEmpezar !== null,
    llegada: null,
    pendiente: null,
    enviando: false,
  }));
  const { getState, setState } = store;
  const llegadaMostrada = () => getState().llegada ?? getState().salida;
  const fotos: string[] = [];
  // A plain variable, set before the step begins, so a second tap in the same instant is already
  // refused. The store's enviando lasts just as long as a request.
  let ocupado = false;

  /** One thing at a time, its camera and its questions included. */
  const siEstaLibre = (paso: () => Promise<void>) => async () => {
    if (ocupado) return;
    ocupado = true;
    // Freed on failure too, or one rejected step would block the buttons from then on.
    await paso().finally(() => (ocupado = false));
  };

  function salidaValida() {
    const salida = leerKmSalida(getState().salida, 'continuar');
    if ('km' in salida) return salida.km;
    showToast(salida.error, 'warning', 'Km de salida obligatorio');
    return null;
  }

  async function enviar(peticion: Promise<PasoKm>, uri = '') {
    setState({ enviando: true });
    const paso = await peticion;
    // enviando stays true in this case, since the screen is being left.
    if (paso.tipo === 'terminar') {
      terminarCierre(claseId, estado, paso.mensaje);
      return salir();
    }
    setState({ enviando: false });
    // An error is told wherever the instructor is. A reading to check or a question needs the
    // screen in front; otherwise SIN_GUARDAR is told instead.
    if (paso.tipo === 'error') showToast(paso.texto, 'error', 'Error');
    else if (!estaDelante()) showToast(SIN_GUARDAR, 'error', 'Error');
    else if (paso.tipo === 'revisar') {
      const { lectura } = paso;
      setState({ pendiente: { lectura, uri }, llegada: String(lectura.valor_ia ?? getState().salida) });
    } else if (await confirmar({ ...paso, no: 'Corregir', danger: true })) await guardarValor(paso.permisos);
  }

  // Runs again through enviar when a question is confirmed, then with the permisos that go with
  // it; the readings are checked anew each time.
  async function guardarValor(permisos: Permisos): Promise<void> {
    const kmSalida = salidaValida();
    if (!kmSalida) return;
    const valor = parseKm(llegadaMostrada());
    if (valor === null)
      return showToast('Escribe la lectura de LLEGADA en km (número entero).', 'warning', 'Valor no válido');
    // An equal arrival passes: with departure 45210, 45190 is refused and 45210 goes on, guardar
    // having asked about the 0 km.
    if (valor < kmSalida) {
      const texto = `La llegada (${cifraKm(valor)} km) no puede ser menor que la salida (${cifraKm(kmSalida)} km).`;
      return showToast(texto, 'warning', 'Revisa los kilómetros');
    }
    // The photo stays the source even when the instructor corrected the arrival, and valorIa
    // carries what had been read.
    const lectura = getState().pendiente?.lectura;
    const peticion = enviarKmValor(claseId, {
      fuente: lectura?.foto_file_id ? 'foto' : 'manual',
      valor,
      kmSalida,
      fotoFileId: lectura?.foto_file_id,
      confianzaIa: lectura?.confianza,
      valorIa: lectura?.valor_ia,
      ...permisos,
    });
    await enviar(
      peticion.then(
        (resultado) => trasValor(resultado, valor, permisos),
        (error: unknown) => trasFallo(error, valor),
      ),
    );
  }

  async function guardar() {
    // Just an exact 0 is asked about; other results, an arrival below the departure included, are
    // left to guardarValor.
    const sigue =
      distanciaKm(getState().salida, llegadaMostrada()) !== 0 ||
      (await confirmar({
        title: '¿0 km recorridos?',
        text: 'La llegada es igual que la salida. Si el coche se ha movido, sube los últimos dígitos de la llegada.',
        no: 'Corregir',
        yes: 'Guardar igualmente',
      }));
    if (sigue) await guardarValor({});
  }

  async function hacerFoto() {
    // Checked before the camera opens, because the departure is sent along with the photo.
    const kmSalida = salidaValida();
    if (!kmSalida) return;
    const hecha = await filePicker.takePhoto({ quality: 0.5 });
    if (hecha.status === 'denied') return showToast('Permiso de cámara denegado', 'warning', 'Sin permiso');
    if (hecha.status === 'cancelled') return;
    if (hecha.status !== 'done') return showToast('No se pudo abrir la cámara.', 'error', 'Error');
    const uri = hecha.files[0]?.uri;
    // A file that cannot be read counts as empty and is deleted below without a word.
    const base64 = uri && (await files.readBase64(uri).catch(() => ''));
    if (!base64 || !estaDelante()) return deleteTemporary(uri);
    // Noted before sending, so that borrarFotos finds the file whatever the request brings.
    fotos.push(uri);
    await enviar(enviarKmFoto(claseId, base64, kmSalida).then(trasFoto, trasFallo), uri);
  }

  async function editarSalida() {
    const edita = await confirmar({
      title: 'Salida registrada al empezar',
      text: `El km de salida (${cifraKm(alEmpezar)}) se registró al empezar la clase. ¿Quieres editarlo igualmente?`,
      no: 'Mantener',
      yes: 'Editar',
    });
    if (edita) setState({ salidaFija: false });
  }

  return {
    store,
    ponerSalida: (salida: string) => setState({ salida }),
    ponerLlegada: (llegada: string) => setState({ llegada }),
    editarSalida: siEstaLibre(editarSalida),
    hacerFoto: siEstaLibre(hacerFoto),
    guardar: siEstaLibre(guardar),
    // splice empties the list while handing it over, so a second call does not delete the same
    // files twice.
    borrarFotos: () => deleteTemporary(...fotos.splice(0)),
  };
}
