/*
 * Checks that a screen left open on Tuesday shows Wednesday when the app is taken up again. Each
 * entry of `PANTALLAS` becomes a test: `preparar` changes the platform's data, the screen opens,
 * `ayer` confirms the first day, the clock moves on, and `hoy` confirms the second. There is no
 * new call to `app.open` between the two, so the screen itself has to notice the change of day.
 */
import type { Page } from '@playwright/test';

import { ok } from '../../fake-api/http';
import type { Platform } from '../../fake-api/platform';
import { empezar } from '../fichaje/pasos';
import { boton, texto } from '../support/locators';
import { expect, test } from '../support/test';
import { vehiculo } from '../vehiculos/pasos';

interface Pantalla {
  ruta: string;
  as?: string;
  /**
   * Runs before the app is prepared, so the first load already sees the changed data.
   */
  preparar?: (platform: Platform) => void;
  /**
   * Not only a check: it may also act, as when it clocks in, and `hoy` then builds on what it left
   * behind.
   */
  ayer: (page: Page) => Promise<unknown>;
  hoy: (page: Page) => Promise<unknown>;
}

const SESIONES = '/mobile/formacion/asistencia/sesiones-hoy';
/**
 * The match is exact because a notice lengthens the tab's name. Finding plain 'Vehículos'
 * therefore proves that there is no dot yet.
 */
const pestana = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** What a screen shows on Tuesday at ten, and on Wednesday at eight to whoever has not closed it. */
const PANTALLAS: Record<string, Pantalla> = {
  'nobody is at work yet': {
    ruta: '/mi-jornada',
    async ayer(page) {
      await boton(page, 'Fichar entrada').click();
      await expect(page.getByText('Dentro desde 10:00')).toBeVisible();
    },
    // The day opened on Tuesday at 10:00 must not count as Wednesday's: the user is out and may
    // clock in, but is told that the old one is still open.
    async hoy(page) {
      await expect(texto(page, 'Fuera')).toBeVisible();
      await expect(boton(page, 'Fichar entrada')).toBeEnabled();
      await expect(page.getByText('Todavía no has fichado hoy')).toBeVisible();
      await expect(page.getByText('Tienes la jornada del 10/03/2026 abierta desde las 10:00')).toBeVisible();
    },
  },
  'the dashboard offers the sessions of the day': {
    ruta: '/asistencia',
    ayer: (page) => expect(boton(page, /CAP Continua/).first()).toBeVisible(),
    hoy: (page) => expect(page.getByText('Sin sesiones programadas para hoy')).toBeVisible(),
  },
  'no mark is taken for a course that is not given': {
    ruta: '/fichaje-profesor',
    async ayer(page) {
      await empezar(page);
      await expect(page.getByText(/han fichado/)).toBeVisible();
    },
    hoy: (page) => expect(page.getByText('No tienes cursos con sesiones hoy.')).toBeVisible(),
  },
  "a deadline counts its days, and the tab's dot comes": {
    ruta: '/vehiculos',
    preparar(platform) {
      // Both vehicles lose their deadlines, so that only the one set next can bring the notice.
      // From 10 March to 18 March are 8 days, without a dot; from 11 March they are 7, and the dot
      // appears.
      for (const id of [301, 302]) Object.assign(vehiculo(platform, id), { vto_itv: null, vto_seguro: null });
      vehiculo(platform, 301).vto_itv = '2026-03-18';
    },
    async ayer(page) {
      await expect(page.getByText('ITV en 8 días')).toBeVisible();
      await expect(pestana(page, 'Vehículos')).toBeVisible();
    },
    async hoy(page) {
      await expect(page.getByText('ITV en 7 días')).toBeVisible();
      await expect(pestana(page, 'Vehículos, Hay un aviso de ITV o seguro')).toBeVisible();
    },
  },
  'the agenda that showed today shows today': {
    ruta: '/agenda',
    ayer: (page) => expect(page.getByRole('heading', { name: /^HOY · Mar, 10 mar/ })).toBeVisible(),
    hoy: (page) => expect(page.getByRole('heading', { name: /^HOY · Mié, 11 mar/ })).toBeVisible(),
  },
  'a class is booked for the new day': {
    ruta: '/agenda?agendar=1&t=1',
    // The same date in the label and the selection: it is not enough that the list of days moves
    // on, the chosen day must move too.
    ayer: (page) => expect(boton(page, /^Hoy, 10 de mar/)).toHaveAttribute('aria-selected', 'true'),
    hoy: (page) => expect(boton(page, /^Hoy, 11 de mar/)).toHaveAttribute('aria-selected', 'true'),
  },
  'the office appointments show today': {
    ruta: '/gestoria/citas',
    as: 'oficina@kovri.test',
    ayer: (page) => expect(boton(page, /^martes, 10 de marzo/)).toHaveAttribute('aria-selected', 'true'),
    hoy: (page) => expect(boton(page, /^miércoles, 11 de marzo/)).toHaveAttribute('aria-selected', 'true'),
  },
};

for (const [titulo, { ruta, as = 'profesor@kovri.test', preparar, ayer, hoy }] of Object.entries(PANTALLAS))
  test(`left open overnight: ${titulo}`, async ({ app, page, platform }) => {
    preparar?.(platform);
    await app.prepare({ as });
    await app.open(ruta);
    await ayer(page);
    // Planted after `ayer`, which still needs the sessions of Tuesday, and before the clock moves,
    // so that what is asked on Wednesday finds none.
    platform.fault({ path: SESIONES, answer: ok({ sesiones: [] }) });
    await app.takeUpAt(new Date('2026-03-11T08:00:00+01:00'));
    await hoy(page);
  });
