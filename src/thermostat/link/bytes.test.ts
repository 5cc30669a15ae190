/** App and simulated thermostat share these files, so nothing expected here comes from them. */
import { decipher, encipher, fromUtf8, toUtf8 } from './cipher';
import { collector, cut } from './fragments';
import { readRequest, readResult, writeRequest, writeResult } from './localControl';
import { packets, type Request, requestOf } from './packets';

/**
 * The values repeat after 251, which no piece size here divides, so a piece that is lost, doubled
 * or swapped changes the joined message. They also stay within one byte.
 */
const message = (length: number) => Array.from({ length }, (_, index) => index % 251);

describe('fragments', () => {
  // A full middle fragment is 20 bytes: one header byte and a piece of 19. After an opening piece
  // of 190, a message of 400 has 210 left, which makes eleven of these and a last piece of 1.
  const middles = (...firsts: number[]) => firsts.map((first) => [first, 20]);

  // Each fragment as its first byte and its size.
  test.each([
    [190, 200, [0xbe, 0x00], [[0x01, 193]]],
    [
      191,
      200,
      [0xbf, 0x00],
      [
        [0x31, 193],
        [0x12, 2],
      ],
    ],
    [
      209,
      200,
      [0xd1, 0x00],
      [
        [0x31, 193],
        [0x12, 20],
      ],
    ],
    [
      210,
      200,
      [0xd2, 0x00],
      [
        [0x31, 193],
        [0x22, 20],
        [0x13, 2],
      ],
    ],
    [
      400,
      200,
      [0x90, 0x01],
      [[0x31, 193], ...middles(0x22, 0x23, 0x24, 0x25, 0x26, 0x27, 0x28, 0x29, 0x2a, 0x2b, 0x2c), [0x1d, 2]],
    ],
    [300, 517, [0x2c, 0x01], [[0x01, 303]]],
    [
      14,
      23,
      [0x0e, 0x00],
      [
        [0x31, 16],
        [0x12, 2],
      ],
    ],
  ])('%i bytes at MTU %i', (length, mtu, lengthBytes, expected) => {
    // At MTU 200 the opening piece holds 200 - 7 - 3 = 190 bytes. So 190 travels as a single, 191
    // needs a last fragment, 209 fills that one exactly, and 210 turns it into a middle.
    const fragments = cut(message(length), mtu);
    expect(fragments.map((fragment) => [fragment[0], fragment.length])).toEqual(expected);
    expect(fragments[0]?.slice(1, 3)).toEqual(lengthBytes);
    // The opening fragment has three header bytes, the kind with its sequence number and the two
    // of the length. Later ones have only the first of these.
    expect(fragments.flatMap((fragment, place) => fragment.slice(place ? 1 : 3))).toEqual(message(length));
  });

  test('after sequence number 15 comes 1, on both sides', () => {
    // The opening fragment has number 1 and the next fourteen have 2 to 15. The fifteenth piece
    // after the opening is therefore the first to need the wrap.
    const fragments = cut(message(190 + 15 * 19), 200);
    expect(fragments.slice(-2).map(([first]) => first)).toEqual([0x2f, 0x11]);
    // One collector takes all the fragments, since it keeps the sequence and the bytes so far
    // between calls. It gives undefined until the last.
    expect(fragments.map(collector()).at(-1)).toEqual(message(190 + 15 * 19));
  });

  // A dropped fragment leaves the expected number as it was, so the right one can still follow. An
  // unknown kind with the right number does count, but adds no bytes. In the endless message, 131
  // pieces of 500 make 65,500 bytes, still within 65,535; the 132nd gives the 66,000 expected.
  test.each([
    ['a wrong length', [[0x01, 9, 0, 7, 8]], [7, 8]],
    [
      'a repeated fragment',
      [
        [0x31, 3, 0, 7],
        [0x22, 8],
        [0x22, 8],
        [0x13, 9],
      ],
      [7, 8, 9],
    ],
    ['an empty, a short and a zeroth one first', [[], [0x01, 1], [0x00, 1, 0, 5], [0x01, 1, 0, 7]], [7]],
    [
      'an unknown kind',
      [
        [0x31, 2, 0, 7],
        [0x42, 8],
        [0x13, 9],
      ],
      [7, 9],
    ],
    [
      'a lost fragment',
      [
        [0x31, 3, 0, 7],
        [0x13, 9],
      ],
      undefined,
    ],
    [
      'no end, beyond what a header can name',
      [[0x31, 0, 1], ...Array.from({ length: 200 }, (_, at) => [0x20 | (((at + 1) % 15) + 1), ...Array(500).fill(7)])],
      Array(66_000).fill(7),
    ],
  ])('collecting with %s', (_, fragments, expected) => {
    // A message that never completes leaves only undefined, which is what the lost fragment
    // expects.
    expect(fragments.map(collector()).find(Boolean)).toEqual(expected);
  });
});

/** The bytes 0 to 15. What is enciphered with it below was worked out with another Twofish library. */
const key = 'AAECAwQFBgcICQoLDA0ODw==';

describe('the cipher', () => {
  const base64 = (hex: string) => Buffer.from(hex, 'hex').toString('base64');

  // One key for each length that the cipher accepts: 16, 24 and 32 bytes.
  test.each([
    ['00000000000000000000000000000000', '9F589F5CF6122C32B6BFEC2F2AE8C35A'],
    ['0123456789ABCDEFFEDCBA98765432100011223344556677', 'CFD1D2E5A9BE9CDF501F13B892BD2248'],
    ['0123456789ABCDEFFEDCBA987654321000112233445566778899AABBCCDDEEFF', '37527BE0052334B89F0CFCCAE87CFA20'],
  ])('gives the published block for the key %s', (vectorKey, block) => {
    // Sixteen bytes are a whole block, to which 'zeros' adds nothing, so the result is one block
    // and can be compared directly. With 'pkcs7' a second block would follow.
    expect(encipher(new Uint8Array(16), base64(vectorKey), 'zeros')).toBe(base64(block));
  });

  // For 32 bytes 'zeros' adds nothing, while 'pkcs7' adds a block of sixteen bytes of value 16,
  // hence the longer text.
  test.each([
    ['zeros', '6CRgXf7/z13ED83oKsTCv+gkYF3+/89dxA/N6CrEwr8='],
    ['pkcs7', '6CRgXf7/z13ED83oKsTCv+gkYF3+/89dxA/N6CrEwr/RQnzjQdX9GlxjyV5iSJxH'],
  ] as const)('pads two whole blocks with %s', (padding, enciphered) => {
    expect(encipher(toUtf8('a'.repeat(32)), key, padding)).toBe(enciphered);
    // Taking off 'zeros' removes every zero byte at the end, so only a value that ends in another
    // byte, as this one does, comes back whole.
    expect(fromUtf8(decipher(enciphered, key, padding))).toBe('a'.repeat(32));
  });
});

describe('packets', () => {
  const readSystemType = '{"Operation":{"read":["zones/0/system_type"]}}';
  const localControl = requestOf(packets.localControl, { text: readSystemType, format: 'CEL' }, key);
  const keepAlive = requestOf(packets.keepAlive, '01234567-89ab-cdef-0123-456789abcdef', key);
  const readConfiguration = requestOf(packets.readConfiguration, 0, key);

  // The texts are compared as strings, so the order of the members counts too. The bootstrap
  // request goes out readable even with an empty key, because the handshake that yields the key
  // starts with it.
  test.each<[string, Request]>([
    [
      '{"cmd":1,"data":"zbLg7Ao/QXtUJEdRQRA0UwBRuEFY/Je3DgLSE8V8lcw="}',
      requestOf(packets.wifiSetup, { pw: 'secret', ssid: 'Café' }, key),
    ],
    ['{"cmd":2,"tenant_id":"velmora"}', requestOf(packets.bootstrapRequest, 'velmora', '')],
    ['{"cmd":3}', requestOf(packets.identify, undefined, key)],
    ['{"cmd":4,"nonce":"signed"}', requestOf(packets.bootstrapReply, 'signed', key)],
    ['{"cmd":5,"req":1}', requestOf(packets.wifiScan, 1, key)],
    ['{"cmd":6,"echo":"nmTNh+Ni12UR99eAu7aNWmhVvsRcGxcbFV1kvG1DErJCdtwwrAEvL0haazZAeVb8"}', keepAlive],
    ['{"cmd":7}', requestOf(packets.disconnect, undefined, key)],
    ['{"cmd":10,"type":0}', readConfiguration],
    [
      '{"cmd":11,"config":{"Data":"4fu2YbpHEX1UWO7g9+5T1Q==","Timestamp":1767225600.25}}',
      requestOf(packets.writeConfiguration, 'aW1hZ2U=', key),
    ],
    [
      '{"cmd":12,"fmt":"CEL","payload":"TG9ED+NWrX9JfvcyclMqG29COC2ZSAFXl4BGrUQpxPoiHjW+vPTYr1DQKN80X2Sb"}',
      localControl,
    ],
    ['{"cmd":13}', requestOf(packets.factoryReset, undefined, key)],
    // Without a key, nothing goes out in the clear or under an empty one.
    ['{"cmd":12,"fmt":"qs"}', requestOf(packets.localControl, { text: readSystemType }, '')],
  ])('%s', (text, request) => {
    // The requests were built before this clock stands, so the expected timestamp also shows that
    // the time is read when the text is made. 1,767,225,600,250 ms become 1767225600.25 s.
    jest.spyOn(Date, 'now').mockReturnValue(1_767_225_600_250);
    expect(request.text()).toBe(text);
    jest.restoreAllMocks();
  });

  // The echo status asks only for an answer that isn't blank: 'any' passes though it is not the
  // echo that was sent. A local control reply without a payload gives an empty one, and its "st"
  // and "code" are not passed on.
  test.each<[string, Request, object]>([
    ['{"st":"ok","rsp":"any"}', keepAlive, { st: 'ok', rsp: 'any', EchoStatus: true }],
    ['{"st":"ok","rsp":"  "}', keepAlive, { st: 'ok', rsp: '  ', EchoStatus: false }],
    ['{"st":"fail","code":5}', localControl, { payload: {} }],
    ['{"payload":"9MCRYTvXPxMfRpO5WPrvrw=="}', localControl, { payload: { st: 'fail' } }],
    [
      '{"payload":"TG9ED+NWrX9JfvcyclMqGx+ta/gzjhGoWZB98zphG8UWApST8LoQ2XN1VKTawfL8"}',
      localControl,
      { payload: { Operation: { rsp: [{ st: 'ok' }] } } },
    ],
    [
      '{"config":{"Data":"4fu2YbpHEX1UWO7g9+5T1Q=="}}',
      readConfiguration,
      { config: expect.anything(), data: 'aW1hZ2U=' },
    ],
  ])('the reply %s', (text, request, expected) => {
    expect(request.readReply(text)).toEqual(expected);
  });

  test.each<[string, Request]>([
    ['{"payload":"AAAAAAAAAAAAAAAAAAAAAA=="}', localControl],
    ['{"st":"ok"}', readConfiguration],
  ])('the reply %s makes no sense', (text, request) => {
    // The throw matters to `exchange`, which catches it and gives the failure for a response that
    // can't be processed.
    expect(() => request.readReply(text)).toThrow();
  });
});

describe('local control', () => {
  const reply = (...rsp: object[]) => ({ payload: { Operation: { rsp } } });

  test('requests', () => {
    expect(readRequest(['zones/0/system_type'])).toBe('{"Operation":{"read":["zones/0/system_type"]}}');
    // Each setting becomes an object of its own in the list, in the order given, and a number
    // stays a number.
    expect(writeRequest({ 'zones/0/HVAC_test_mode': 'S0', 'zones/0/htsp': 68 })).toBe(
      '{"Operation":{"write":[{"zones/0/HVAC_test_mode":"S0"},{"zones/0/htsp":68}]}}',
    );
  });

  // A later entry wins over an earlier one for the same path, and members nobody asked for are
  // left out. Blank text and null count as no value, but 0 and false are kept. The last case is a
  // link failure, which has no payload and so yields no "st".
  test.each([
    [reply({ a: 'old' }, { a: 'new', other: 1 }, { st: 'ok' }), { st: 'ok', a: 'new', b: undefined }],
    [reply({ a: '  ', b: 0, st: 'ok' }), { st: 'ok', a: undefined, b: 0 }],
    [reply({ a: null, b: false }, { st: 'fail', code: 5 }), { st: 'fail', a: undefined, b: false }],
    [
      { st: 'fail', code: 1307 },
      { a: undefined, b: undefined },
    ],
  ])('a read answered %j', (answer, expected) => {
    // The strict comparison tells a member that is undefined from one that is absent: each path
    // asked for must be there, even without a value.
    expect(readResult(['a', 'b'], answer)).toStrictEqual(expected);
  });

  // Only "st" and "code" are kept, even from separate entries, and the later "st" wins. One that
  // is neither "ok" nor "fail" is left out, so 'busy' gives an empty result.
  test.each([
    [reply({ a: 1 }, { st: 'ok' }), { st: 'ok' }],
    [reply({ st: 'ok' }, { st: 'fail' }, { code: 5 }), { st: 'fail', code: 5 }],
    [reply({ st: 'busy' }), {}],
  ])('a write answered %j', (answer, expected) => {
    expect(writeResult(answer)).toStrictEqual(expected);
  });
});
