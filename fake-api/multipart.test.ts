import { parseForm } from './multipart';

const TYPE = 'multipart/form-data; boundary=linde';
const FIELD = 'Content-Disposition: form-data; name="km"\r\n\r\n';
const parse = (text: string, type = TYPE) => parseForm(Buffer.from(text, 'latin1'), type);

it('reads fields and files byte by byte, line ends and all', () => {
  const photo = Buffer.from([0xff, 0xd8, 13, 10, 13, 10, 45, 45, 0]);
  const body = Buffer.concat([
    Buffer.from(
      `--linde\r\n${FIELD}12 500\r\n--linde\r\nContent-Disposition: form-data; name="nota"\r\n\r\n`,
    ),
    Buffer.from('\r\n--linde\r\ncontent-disposition: form-data; name="foto"; filename="año.jpg"\r\n'),
    Buffer.from('Content-Type: image/jpeg\r\n\r\n'),
    photo,
    Buffer.from('\r\n--linde--\r\n'),
  ]);
  expect(parseForm(body, TYPE)).toMatchObject([
    { name: 'km', filename: undefined, text: '12 500' },
    { name: 'nota', text: '' },
    { name: 'foto', filename: 'año.jpg', type: 'image/jpeg', bytes: photo },
  ]);
});

it('reads an empty form', () => expect(parse('--linde--\r\n')).toEqual([]));

it.each([
  ['a content type without its boundary', `--linde\r\n${FIELD}1\r\n--linde--`, 'multipart/form-data'],
  ['another boundary than the one announced', `--otra\r\n${FIELD}1\r\n--otra--`],
  ['a body cut short', `--linde\r\n${FIELD}1`],
  ['no last boundary', `--linde\r\n${FIELD}1\r\n--linde\r\n`],
  ['a part without a name', '--linde\r\nContent-Disposition: form-data\r\n\r\n1\r\n--linde--'],
  ['no empty line after the headers', '--linde\r\nContent-Disposition: form-data; name="km"\r\n--linde--'],
  ['an object written as text', '[object Object]'],
  ['nothing', ''],
])('refuses %s', (_, body, type = TYPE) => expect(parse(body, type)).toBeNull());
