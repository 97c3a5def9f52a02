import { path } from '@/shared/api/path';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';

const fotoDe = (personaId: number) => path`/mobile/profesor/alumno/${personaId}/foto`;

interface AlumnoAvatarProps {
  personaId: number | null;
  nombre: string | null;
  /** Its width; that of a row's when left out. */
  size?: number;
}

/** A student's portrait, or their initial where there is none. */
export const AlumnoAvatar = ({ personaId, nombre, size }: AlumnoAvatarProps) => (
  <ImagenPrivada
    path={personaId ? fotoDe(personaId) : null}
    initials={nombre?.trim().charAt(0).toUpperCase() || '?'}
    initialsSize={size && size * 0.42}
    style={
      size
        ? { width: size, height: Math.round((size * 4) / 3), borderRadius: Math.round(size / 6) }
        : { width: 40, height: 52, borderRadius: 8 }
    }
  />
);
