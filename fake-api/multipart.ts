export interface FormPart {
  name: string;
  /** Only files have one. */
  filename?: string;
  type?: string;
  bytes: Buffer;
  /** The part as text, for fields. */
  text: string;
}

const LINE = '\r\n';

/** Splits a multipart body into its parts; null when it is malformed, as one without its last boundary is. */
export function parseForm(body: Buffer, contentType: string): FormPart[] | null {
  const boundary = /;\s*boundary="?([^";]+)"?/i.exec(contentType)?.[1];
  if (!boundary || body.indexOf(`--${boundary}`) !== 0) return null;
  const parts: FormPart[] = [];
  let at = boundary.length + 2;
  while (body.toString('latin1', at, at + 2) === LINE) {
    const headersEnd = body.indexOf(LINE + LINE, at);
    const start = headersEnd + 4;
    const end = body.indexOf(`${LINE}--${boundary}`, start);
    if (headersEnd < 0 || end < 0) return null;
    const part = readPart(body.toString('utf8', at + 2, headersEnd), body.subarray(start, end));
    if (!part) return null;
    parts.push(part);
    at = end + boundary.length + 4;
  }
  return body.toString('latin1', at, at + 2) === '--' ? parts : null;
}

function readPart(headers: string, bytes: Buffer): FormPart | null {
  const disposition = /^content-disposition: *form-data;(.*)$/im.exec(headers)?.[1] ?? '';
  const name = /\bname="([^"]+)"/.exec(disposition)?.[1];
  if (!name) return null;
  return {
    name,
    filename: /\bfilename="([^"]*)"/.exec(disposition)?.[1],
    type: /^content-type: *(.+)$/im.exec(headers)?.[1]?.trim(),
    bytes,
    text: bytes.toString('utf8'),
  };
}
