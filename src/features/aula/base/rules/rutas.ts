/*
 * Builds the typed links to the course and topic screens, turning ids into text because route
 * params travel as strings.
 */
import type { Href } from 'expo-router';

interface Curso {
  id: number;
  aula_categoria_id: number | null;
}

/**
 * Without a category the key is left out, so no "null" text reaches the screen.
 */
const categoriaDe = ({ aula_categoria_id }: Curso) =>
  aula_categoria_id === null ? {} : { categoria: String(aula_categoria_id) };

export const rutaCurso = (curso: Curso): Href => ({
  pathname: '/(app)/(alumno)/itinerario/[id]',
  params: { id: String(curso.id), ...categoriaDe(curso) },
});

export const rutaTema = (temaId: number, curso: Curso): Href => ({
  pathname: '/(app)/(alumno)/tema/[id]',
  params: { id: String(temaId), curso: String(curso.id), ...categoriaDe(curso) },
});
