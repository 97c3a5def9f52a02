/**
 * The readers of the platform's fields, for schemas: `import * as read from '@/shared/api/read'`.
 *
 * The platform is loose: a field may be missing or null, a number may come as text, a flag as 0 or 1. `id`, `number`,
 * `text` and `moment` are for what a screen cannot do without, and fail the answer when it is not there. Those with "Or" in
 * their name, and the flags, never fail.
 */
import * as v from 'valibot';

/** `otherwise` in place of whatever the schema cannot read, a missing field included. */
export const or = <Value, const Other>(schema: v.GenericSchema<unknown, Value>, otherwise: Other) =>
  v.fallback(schema as v.GenericSchema<unknown, Value | Other>, () => otherwise);

export const orNull = <Value>(schema: v.GenericSchema<unknown, Value>) => or(schema, null);

const numberIn = (form: RegExp) => v.pipe(v.string(), v.trim(), v.regex(form), v.transform(Number));

/** A whole number, or its digits. */
export const id = v.pipe(v.union([v.number(), numberIn(/^\d+$/)]), v.safeInteger());
export const idOrNull = orNull(id);

/** A number, or a text such as "-12.50". */
export const number = v.pipe(v.union([v.number(), numberIn(/^[-+]?(\d+\.?\d*|\.\d+)$/)]), v.finite());
export const numberOrNull = orNull(number);
export const numberOr = (otherwise: number) => or(number, otherwise);

/** An odometer's figure, without decimals: a km field takes only digits, and 84210.5 would leave it as 842105. */
export const km = v.pipe(number, v.transform(Math.trunc));
export const kmOrNull = orNull(km);

/** A text, or a number in its place (a telephone, a post code). */
export const text = v.union([v.string(), v.pipe(v.number(), v.transform(String))]);
/** An empty text is no text either. */
export const textOrNull = orNull(v.pipe(text, v.nonEmpty()));
export const textOr = (otherwise: string) => or(text, otherwise);

/** A text that `new Date` can read. */
export const moment = v.pipe(
  v.string(),
  v.check((value) => !Number.isNaN(Date.parse(value))),
);

const YES: unknown[] = [true, 1, '1', 'true'];
const NO: unknown[] = [false, 0, '0', 'false'];
const yesOrNo = v.pipe(
  v.unknown(),
  v.check((value) => YES.includes(value) || NO.includes(value)),
  v.transform((value) => YES.includes(value)),
);

/** true or 1, also as text; false for anything else. */
export const flag = or(yesOrNo, false);
export const flagOr = (otherwise: boolean) => or(yesOrNo, otherwise);
export const flagOrNull = orNull(yesOrNo);
/** For a flag of which only `true` itself counts. */
export const onlyTrue = or(v.boolean(), false);

/** A list that may be missing. One row that cannot be read fails it: for lists that are wrong with a row less. */
export const list = <Row>(row: v.GenericSchema<unknown, Row>) => v.nullish(v.array(row), () => []);

const readable = <Row>(row: v.GenericSchema<unknown, Row>, rows: unknown[]) =>
  rows.flatMap((one) => {
    const result = v.safeParse(row, one);
    return result.success ? [result.output] : [];
  });

/**
 * A list that may be missing, without the rows that cannot be read. When it has rows and none can be read it fails,
 * so that it does not pass for an empty one.
 */
export const rows = <Row>(row: v.GenericSchema<unknown, Row>) =>
  v.pipe(
    list(v.unknown()),
    v.transform((all) => ({ sent: all.length, kept: readable(row, all) })),
    v.check(({ sent, kept }) => sent === 0 || kept.length > 0),
    v.transform(({ kept }) => kept),
  );

/** The rows that can be read, and none of what is no list: for lists that only adorn a screen. */
export const rowsOrNone = <Row>(row: v.GenericSchema<unknown, Row>) => v.fallback(rows(row), (): Row[] => []);

/** An object that may be missing, or a body that may be empty: it is then read as `{}`, each field falling back. */
export const objectOrEmpty = <Entries extends v.ObjectEntries>(entries: Entries) =>
  v.pipe(
    v.optional(v.unknown(), null),
    v.transform((value) => (typeof value === 'object' && value !== null ? value : {})),
    v.object(entries) as v.GenericSchema<object, v.InferOutput<v.ObjectSchema<Entries, undefined>>>,
  );
