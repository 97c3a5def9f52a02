import type { Page } from '@playwright/test';

/** Photos that the app took and has not deleted. */
export const fotosGuardadas = (page: Page) =>
  page.evaluate(async () => {
    const { photos } = (window as any).__KOVRI_CAMERA__ as { photos: string[] };
    const alive = await Promise.all(
      photos.map((uri) =>
        fetch(uri).then(
          () => true,
          () => false,
        ),
      ),
    );
    return { taken: photos.length, kept: alive.filter(Boolean).length };
  });
