import { useEffect, useState } from 'react';

import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';

/** Copies of people's documents that a screen has made: none may stay on the phone once the screen has gone. */
export class Temporales {
  private uris: string[] = [];
  private enUso = 0;
  private abierta = true;

  /** Gives whether the screen is still there to use them. */
  guardar(...uris: string[]): boolean {
    this.uris.push(...uris);
    if (!this.abierta) this.borrarSiLibre();
    return this.abierta;
  }

  borrar() {
    deleteTemporary(...this.uris);
    this.uris = [];
  }

  /** Keeps the copies for as long as the work runs, also when the screen is left meanwhile. */
  async mientras<T>(trabajo: () => Promise<T>): Promise<T> {
    this.enUso += 1;
    try {
      return await trabajo();
    } finally {
      this.enUso -= 1;
      if (!this.abierta) this.borrarSiLibre();
    }
  }

  /** Follows the screen: what it leaves behind goes, unless somebody still sends it. */
  vivir() {
    this.abierta = true;
    return () => {
      this.abierta = false;
      this.borrarSiLibre();
    };
  }

  private borrarSiLibre() {
    if (this.enUso === 0) this.borrar();
  }
}

export function useTemporales(): Temporales {
  const [temporales] = useState(() => new Temporales());
  useEffect(() => temporales.vivir(), [temporales]);
  return temporales;
}
