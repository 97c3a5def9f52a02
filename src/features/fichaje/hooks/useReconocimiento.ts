import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { tryGenerateEmbeddingFromFace } from '@/features/asistencia';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import type { Camera } from '@/shared/native-safe/camera';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { encodeJpeg } from '@/shared/native-safe/images';

import { ESTADO_CAMARA_INICIAL, type EventoCamara, reducirEstadoCamara } from '../rules/camara';
import {
  type CandidatoFichaje,
  type GetEmbedding,
  type PersonaFichaje,
  personasConCara,
  reconocer,
} from '../rules/reconocer';
import type { AlumnoDelDia } from '../types';

const INTERVALO_MS = 2000;

export interface Reconocedor {
  /** Only the rows that may be recognised. */
  alumnos: AlumnoDelDia[];
  getEmbedding: GetEmbedding;
  /** Shots may be taken. One that is under way still runs to its end. */
  activo: boolean;
  /** `foto` is the base64 text of a small JPEG, when it could be made. */
  onReconocido: (persona: PersonaFichaje, pct: number, foto: string | undefined) => void;
}

interface Duda {
  candidatos: CandidatoFichaje[];
  foto: string | undefined;
}

async function evidenciaDe(uri: string) {
  const copia = await encodeJpeg(uri, { quality: 0.6, size: { width: 640 }, base64: true }).catch(() => null);
  deleteTemporary(copia?.uri);
  return copia?.base64;
}

/** Takes a photo every two seconds and says who is in it, or between whom it cannot tell. */
export function useReconocimiento(camara: RefObject<Camera | null>, reconocedor: Reconocedor) {
  const estaDelante = useEstaDelante();
  const [estado, setEstado] = useState(ESTADO_CAMARA_INICIAL);
  const [duda, setDuda] = useState<Duda | null>(null);
  const enCurso = useRef(false);
  const entregas = useRef(new Map<number, number>());
  // A shot takes its time: each of its steps reads the rows and the faces of that moment.
  const actual = useRef(reconocedor);
  useLayoutEffect(() => {
    actual.current = reconocedor;
  });

  const enMarcha = reconocedor.activo && !duda;
  const [estaba, setEstaba] = useState(enMarcha);
  if (enMarcha !== estaba) {
    setEstaba(enMarcha);
    if (enMarcha) setEstado(ESTADO_CAMARA_INICIAL);
  }

  const anotar = (evento: EventoCamara) => setEstado((antes) => reducirEstadoCamara(antes, evento));
  const personas = () => personasConCara(actual.current.alumnos, actual.current.getEmbedding);

  function entregar({ personaId, persona, pct }: CandidatoFichaje, foto: string | undefined) {
    entregas.current.set(personaId, Date.now());
    actual.current.onReconocido(persona, pct, foto);
  }

  async function analizar(uri: string) {
    const cara = await tryGenerateEmbeddingFromFace(uri, () => anotar('cara_detectada'));
    if (!cara) return anotar('sin_cara');
    const quien = reconocer(cara.embedding, personas(), entregas.current, Date.now());
    anotar(quien.kind === 'ninguno' ? 'sin_match' : 'match_ok');
    if (quien.kind === 'ninguno' || quien.kind === 'en_pausa') return;
    const foto = await evidenciaDe(uri);
    if (!estaDelante()) return;
    if (quien.kind === 'unico') entregar(quien.candidato, foto);
    else setDuda({ candidatos: quien.candidatos, foto });
  }

  const disparar = useEffectEvent(async () => {
    if (enCurso.current || !camara.current || !estaDelante() || personas().length === 0) return;
    enCurso.current = true;
    // Nobody hears of a shot that fails: the next one tries again.
    const foto = await camara.current.takePhoto({ quality: 0.7, quiet: true }).catch(() => null);
    if (foto) await analizar(foto.uri).catch(() => {});
    deleteTemporary(foto?.uri);
    enCurso.current = false;
  });
  useEffect(() => {
    if (!enMarcha) return;
    const reloj = setInterval(() => void disparar(), INTERVALO_MS);
    return () => clearInterval(reloj);
  }, [enMarcha]);

  return {
    estado,
    candidatos: duda?.candidatos ?? null,
    /** Answers the question; with nobody's id, no pause begins. */
    elegir(personaId: number | null) {
      const candidato = duda?.candidatos.find((uno) => uno.personaId === personaId);
      setDuda(null);
      if (candidato) entregar(candidato, duda?.foto);
    },
  };
}
