import { type Identidad, useCambiarIdentidad } from '@/features/acceso';
import { nombreAlcance } from '@/shared/edition/identities';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { FilaContexto } from './FilaContexto';

/** The profiles in a sheet that says where one works. A tap on another one changes to it at once. */
export function FilasDePerfil({ perfiles, onElegido }: { perfiles: Identidad[]; onElegido: () => void }) {
  const activaId = useAuthStore((state) => state.identidadActiva?.id);
  const cambiar = useCambiarIdentidad();
  return perfiles.map((perfil) => {
    const titulo = nombreAlcance(perfil) || perfil.label;
    return (
      <FilaContexto
        key={perfil.id}
        titulo={titulo}
        sub={perfil.label}
        label={`${titulo}, ${perfil.descripcion || perfil.tipo}`}
        hint="Cambia de perfil"
        enUso={perfil.id === activaId}
        onPress={() => {
          onElegido();
          if (perfil.id !== activaId) void cambiar(perfil);
        }}
      />
    );
  });
}
