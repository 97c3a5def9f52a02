import { aulaImageUri } from '@/features/aula/base';
import { Imagen } from '@/shared/ui/basics/Imagen';

interface FotoPreguntaProps {
  ruta: string;
  alto: number;
}

/** The picture of a question, whole. What it shows is asked for in the question, so its label gives nothing away. */
export const FotoPregunta = ({ ruta, alto }: FotoPreguntaProps) => (
  <Imagen
    source={aulaImageUri(ruta)}
    contentFit="contain"
    accessibilityLabel="Imagen de la pregunta"
    style={{ width: '100%', height: alto }}
  />
);
