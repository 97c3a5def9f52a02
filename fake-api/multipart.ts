export interface FormPart {
  name: string;
  /** Only files have one. */
  filename?: string;
  type?: string;
  bytes: Buffer;
  /** The part as text, for fields. */
  text: string;
}

const HEADER_END = Buffer.from('\r\n\r\n');

/** Splits a multipart body into its parts; null when it is malformed, as a body without its boundary is. */
export function parseForm(body: Buffer, contentType: string): FormPart[] | null {
  const boundary = /boundary="?([^";]+)"?/.exec(contentType)?.[1];
  if (!boundary) return null;
  const parts: FormPart[] = [];
  const mark = Buffer.from(`--${boundary}`);
  let at = body.indexOf(mark);
  if (at !== 0) return null;
  while (true) {
    const start = at + mark.length;
    if (body.subarray(start, start + 2).toString() === '--') return parts;
    const headerEnd = body.indexOf(HEADER_END, start);
    at = body.indexOf(Buffer.concat([Buffer.from('\r\n'), mark]), headerEnd);
    if (headerEnd < 0 || at < 0) return null;
    const part = readPart(
      body.subarray(start + 2, headerEnd).toString('utf8'),
      body.subarray(headerEnd + HEADER_END.length, at),
    );
    if (!part) return null;
    parts.push(part);
    at += 2;
  }
}

function readPart(headers: string, bytes: Buffer): FormPart | null {
  const disposition = /^content-disposition: form-data;(.*)$/im.exec(headers)?.[1];
  const name = disposition && /\bname="([^"]*)"/.exec(disposition)?.[1];
  if (!disposition || !name) return null;
  return {
    name,
    filename: /filename="([^"]*)"/.exec(disposition)?.[1],
    type: /^content-type: *(.+)$/im.exec(headers)?.[1]?.trim(),
    bytes,
    text: bytes.toString('utf8'),
  };
}
