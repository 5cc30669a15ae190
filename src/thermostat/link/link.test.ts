/*
 * Runs the Bluetooth link to a thermostat from connecting to disconnecting, against simulated
 * thermostats on Jest's fake clock. A test sets a fault on the bench, sends a command through
 * `sendWhenFree`, `sendCommand` or `commandService`, and then compares the outcome with the store
 * and with what the simulated thermostat holds. The clock moves when a test advances it, so the
 * expected seconds are exact to rounding. The tests under "connected" start from a finished
 * handshake with 4F02 and an emptied log. A fault has to be set after that connection, or it would
 * spoil the handshake instead of the command.
 */
import { dispatch, getState } from '@/core/store/storeAccess';
import { bench } from '@/platform/bench.web';
import { central } from '@/platform/ble';
import { graphqlClient } from '@/server/connectedSystems/client';
import type { ThermostatFault } from '../../../simulator/devices/thermostat';
import { connect, done, idOf, takeLog, thermostatState, withThermostats } from '../../../test/thermostats';
import { setContactEmail, setTestingCompletedForHeat } from '../thermostatSlice';
import { bleService } from './bleService';
import { commandService } from './commandService';
import { connectToEltOverBle, getThermostatIsDisconnectedSelector } from './connectThermostat';
import { bytesOfText } from './fragments';
import { thermostatGatt } from './linkCodes';
import { sendCommand } from './sendCommand';
import { sendWhenFree } from './sendWhenFree';
import { ignore, pause } from './waiting';

withThermostats();

const heatTo = 'zones/0/htsp';
const read = { method: 'read', params: [heatTo] } as const;
const write = (value: number) => ({ method: 'write', params: { [heatTo]: value } }) as const;
const keepAlive = { method: 'keepAlive' } as const;
const disconnect = { method: 'disconnect' } as const;
const identify = { method: 'identify' } as const;

const state = () => getState().thermostat;
const setFault = (fault: ThermostatFault | null) => bench.set('thermostatFault', fault);
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

/** "ok" or the kind of failure, and after how many seconds. */
async function outcome(work: Promise<unknown>) {
  // The fake clock stands behind `Date.now()`, so this measures simulated time. Rounding hides the
  // 50 ms polls of the waiting line: 5.51 s counts as 6, and 0.1 s as 0. An error without a
  // `kind`, as from a failed connection, becomes "failed".
  const start = Date.now();
  const kind = await work.then(
    () => 'ok',
    (error) => error.kind ?? 'failed',
  );
  return [kind, Math.round((Date.now() - start) / 1000)];
}

/**
 * Looks at both ends, because the store may have let go while the thermostat still holds the link,
 * or the other way round. The null `intervalId` and the empty queue show that nothing is left that
 * could send into the next session.
 */
function expectNothingConnected() {
  expect(getThermostatIsDisconnectedSelector(getState())).toBe(true);
  expect(thermostatState('4F02').isConnected).toBe(false);
  expect(state()).toMatchObject({ intervalId: null, commandQueue: [] });
}

describe('connecting', () => {
  test.each([23, 185, 517, 'refused'])('settings go both ways at MTU %s', async (mtu) => {
    if (mtu === 'refused') {
      // A phone may refuse both calls, and the connection has to come about without them.
      jest.spyOn(central, 'requestMtu').mockRejectedValue(new Error('refused'));
      jest.spyOn(central, 'readRssi').mockRejectedValue(new Error('refused'));
    } else bench.set('grantedMtu', mtu);
    await connect('4F02');
    await done(sendWhenFree(write(66)));

    const { settings } = thermostatState('4F02');
    expect(settings[heatTo]).toBe(66);
    // Asks for all paths in one request, and `readResult` gives back each path asked for, so a
    // setting lost on the way would show as undefined.
    expect(await done(sendWhenFree({ method: 'read', params: Object.keys(settings) }))).toEqual({
      st: 'ok',
      ...settings,
    });
  });

  const cloud = () => jest.mocked(graphqlClient.query);
  // Never settles, so nothing but a time limit in the calling code can end the attempt.
  const hang = () => new Promise<never>(() => {});

  test.each([
    ['out of reach', () => setFault('outOfReach')],
    ['without the service', () => setFault('lacksService')],
    ['silent', () => setFault('silent')],
    ['sending no challenge', () => setFault('garbledReply')],
    ['dropping in the handshake', () => bench.set('thermostatDropsAfter', 1)],
    ['that never connects', () => jest.spyOn(central, 'connect').mockImplementationOnce(hang)],
    ['whose key is refused', () => cloud().mockRejectedValueOnce(new Error('bad nonce S3CRET'))],
    ['whose key never comes', () => cloud().mockImplementationOnce(hang)],
  ])('a thermostat %s leaves nothing behind, and the next attempt works', async (_, spoil) => {
    // The scan precedes the fault, so that the thermostat has been found and the attempt fails in
    // the connecting itself.
    await done(bleService.scan(() => {}));
    spoil();
    // The attempt must reject, and the text of the server's error must not travel on in the
    // message, since it can hold the nonce.
    await expect(connect('4F02')).rejects.toEqual(
      expect.not.objectContaining({ message: expect.stringContaining('S3CRET') }),
    );
    expectNothingConnected();
    // A failed attempt is no lost session: the error modal stays away, and no serial number is
    // stored for a thermostat that never finished its handshake.
    expect(state()).toMatchObject({ showKeepAliveErrorModal: false, thermostatSerialNumber: '' });
    expect(takeLog()).not.toContain('4F02: bootstrapReply');

    setFault(null);
    await connect('4F02');
    expect(state().thermostatSerialNumber).toBe('2511T004402');
  });

  test('the id holds over the name, and one of them is needed', async () => {
    await done(bleService.scan(() => {}));
    const name = 'Smart Thermostat-4F02';
    await expect(connectToEltOverBle({ bleService })).rejects.toThrow('Id or name must be provided');
    // The name alone would find 4F02. An unknown id still fails, so the name is no fallback for
    // it.
    await expect(connectToEltOverBle({ bleService, id: 'none', name })).rejects.toThrow('No peripheral found');
    await done(connectToEltOverBle({ bleService, name }));
    expect(state().connectedPeripheral).toMatchObject({ id: idOf('4F02'), name });
  });

  test('a thermostat that stays connected costs one attempt', async () => {
    await connect('4F02');
    // The failed attempt for 89AB also ends the session with 4F02. That is why one attempt is the
    // whole price, and the second one goes through.
    expect(await outcome(connect('89AB'))).toEqual(['failed', 15]);
    expectNothingConnected();
    await connect('89AB');
  });

  test('the set-up of one thermostat is kept for it, and never for another', async () => {
    await connect('4F02');
    dispatch(setContactEmail('june@example.com'));
    // The order matters: 4F02 comes back first and shows that the address outlives a disconnect,
    // then 89AB shows that it doesn't leak to another thermostat.
    for (const [name, contactEmail] of [
      ['4F02', 'june@example.com'],
      ['89AB', ''],
    ] as const) {
      await done(sendWhenFree(disconnect));
      await connect(name);
      expect(state()).toMatchObject({ contactEmail });
    }
  });
});

describe('connected', () => {
  beforeEach(async () => {
    await connect('4F02');
    // Drops the handshake's entries, so that later tests can compare the whole log with the
    // commands they caused.
    takeLog();
  });

  test.each([
    ['late', 'ok', 6],
    ['refusesWrite', 'refused', 0],
    ['garbledReply', 'noAnswer', 0],
    ['halfReply', 'noAnswer', 10],
    ['silent', 'noAnswer', 10],
  ] as const)(
    'a write to a thermostat that is %s: %s after %i s, and the next one works',
    async (fault, ...expected) => {
      setFault(fault);
      expect(await done(outcome(sendWhenFree(write(66))))).toEqual(expected);
      setFault(null);
      await done(sendWhenFree(write(65)));
      expect(thermostatState('4F02').settings[heatTo]).toBe(65);
    },
  );

  // A request that gets no answer at all is sent a second time. Once part of a reply has arrived,
  // it isn't repeated, although the command still times out.
  test.each([
    ['silent', 2],
    ['halfReply', 1],
  ] as const)('to a thermostat that is %s the same request goes out %i times', async (fault, count) => {
    const written = jest.spyOn(central, 'writeWithoutResponse');
    setFault(fault);
    await expect(done(sendCommand(keepAlive))).rejects.toEqual({ st: 'fail', code: 1307 });
    // Shows that no further copy follows the time-out. With the ten seconds before it this makes
    // 19 s, just short of the periodic keep-alive at 20 s, which would add a write of its own.
    await wait(9000);
    expect(written.mock.calls).toEqual(Array(count).fill(written.mock.calls[0]));
  });

  test('a write that hangs does not hold up the re-send, nor spoil it', async () => {
    // The MTU is settled while connecting, so the smaller one needs a new connection. At 23 a
    // request is split into several fragments.
    await done(sendWhenFree(disconnect));
    bench.set('grantedMtu', 23);
    await connect('4F02');
    const written = jest.spyOn(central, 'writeWithoutResponse');
    written.mockImplementationOnce(() => new Promise((returns) => setTimeout(returns, 5510)));
    expect(await done(outcome(sendWhenFree(write(66))))).toEqual(['ok', 6]);
    const firstBytes = written.mock.calls.map(([, fragment]) => fragment[0]);
    // The first 0x31 is the write that hangs, the second begins the re-send, which then runs
    // through to 0x16. The first attempt must not go on with its own remaining fragments when its
    // write returns at 5.51 s, or they would mix with those of the re-send.
    expect(firstBytes).toEqual([0x31, 0x31, 0x22, 0x23, 0x24, 0x25, 0x16]);
  });

  test('a reply that comes again while the next request is being written counts for nothing', async () => {
    await done(sendWhenFree(disconnect));
    bench.set('grantedMtu', 23);
    await connect('4F02');
    // Records the "ok" to a first write, to be played again during the second one. The thermostat
    // refuses that second write, so an outcome of "ok" could come from nowhere but the old reply.
    const reply: Parameters<Parameters<typeof central.onValue>[0]>[0][] = [];
    const stop = central.onValue((value) => reply.push(value));
    await done(sendWhenFree(write(64)));
    stop();

    setFault('refusesWrite');
    const listen = jest.spyOn(central, 'onValue');
    const send = central.writeWithoutResponse;
    let fragments = 0;
    jest.spyOn(central, 'writeWithoutResponse').mockImplementation(async (...fragment) => {
      await send(...fragment);
      // After two fragments the request is still incomplete, so no genuine answer can exist yet.
      // The last listener registered is that of the running command.
      if (++fragments === 2) for (const value of reply) listen.mock.lastCall?.[0](value);
    });
    expect(await done(outcome(sendWhenFree(write(65))))).toEqual(['refused', 0]);
  });

  test("only this thermostat's reply to this request counts", async () => {
    const listen = jest.spyOn(central, 'onValue');
    const own = { peripheral: idOf('4F02'), service: thermostatGatt.service, characteristic: thermostatGatt.replies };
    const bytes = [0x01, 11, 0, ...bytesOfText('{"st":"ok"}')];
    setFault('silent');
    // Not awaited, because the listener is picked up in the same step, before the request has been
    // written.
    const result = commandService.identify();
    const notify = listen.mock.calls[0]?.[0];

    // Four notifications, of which the last alone may count: the first comes too early, the second
    // from another thermostat, the third on the wrong characteristic. Each of these carries "ok",
    // so accepting one would change the result. The last announces a length of 0 and gives 1305,
    // the code for an empty response.
    notify?.({ ...own, bytes });
    await wait(100);
    notify?.({ ...own, peripheral: idOf('89AB'), bytes });
    notify?.({ ...own, characteristic: thermostatGatt.requests, bytes });
    notify?.({ ...own, bytes: [0x01, 0, 0] });
    expect(await result).toEqual({ st: 'fail', code: 1305 });
  });

  test('sendCommand queues without a word, and works the queue off before it answers', async () => {
    const first = sendCommand(read);
    // Both calls find the link busy and return undefined. `run` works off the queue before its own
    // promise resolves, so once `first` is done the setting is already 65.
    expect([sendCommand(write(64)), sendCommand(write(65))]).toEqual([undefined, undefined]);
    await wait(100);
    expect(state().isBleBusy).toBe(true);
    expect(await done(first)).toEqual({ st: 'ok', [heatTo]: expect.any(Number) });
    expect(thermostatState('4F02').settings[heatTo]).toBe(65);
    expect(state()).toMatchObject({ isBleBusy: false, commandQueue: [] });
  });

  // A time-out rejects inside `run` before it looks at the queue, so the waiting write stays there
  // until the session ends.
  test('a time-out leaves the queue, and the end of the session empties it', async () => {
    setFault('silent');
    const first = sendCommand(keepAlive);
    sendCommand(write(64));
    await expect(done(first)).rejects.toMatchObject({ code: 1307 });
    expect(state().commandQueue).toEqual([write(64)]);
    await done(sendWhenFree(disconnect));
    expectNothingConnected();
  });

  test('those who wait are served in order, and each hears of its own command', async () => {
    // Sent directly, it occupies the link without standing in the line, so those behind it must
    // also watch `isBleBusy`.
    void sendCommand(keepAlive);
    const results = await done(Promise.allSettled([write(999), write(64), read].map((it) => sendWhenFree(it))));
    expect(results).toMatchObject([
      { reason: { kind: 'refused' } },
      { value: { st: 'ok' } },
      { value: { [heatTo]: 64 } },
    ]);
  });

  test('nobody waits longer than 30 s', async () => {
    setFault('late');
    const outcomes = await done(Promise.all([61, 62, 63, 64, 65].map((value) => outcome(sendWhenFree(write(value))))));
    // The first answer takes 6 s. The re-sent request still owes a second answer, so the next
    // write starts at about 12 s and ends at 18. The third could not start before 24 s, past the
    // limit of 20 s for a turn, and is given up unsent.
    expect(outcomes).toEqual([
      ['ok', 6],
      ['ok', 18],
      ['notSent', 20],
      ['notSent', 20],
      ['notSent', 20],
    ]);
    expect(thermostatState('4F02').settings[heatTo]).toBe(62);
  });

  const pressFanButton = () => bench.run('pressFanButton', '4F02');

  test.each([
    ['a write', write(64), 'late', 0, ['ok', 6], 0, 12],
    ['an identification', identify, null, 6000, ['ok', 6], 0, 0],
    ['a refused identification', identify, null, 60_000, ['refused', 9], 5480, 0],
  ] as const)(
    'the second answer to %s is not taken for that to the next command',
    async (_, command, fault, pressedAfter, first, pause, seconds) => {
      setFault(fault);
      setTimeout(pressFanButton, pressedAfter);
      expect(await done(outcome(sendWhenFree(command)))).toEqual(first);
      await wait(pause);
      // The thermostat refuses 999, so an "ok" here would be the leftover answer to the first
      // command. After the late write, the 12 s are about 6 of waiting for that leftover and 6 for
      // the late reply itself.
      expect(await done(outcome(sendWhenFree(write(999))))).toEqual(['refused', seconds]);
    },
  );

  // An ordinary command waits until no reply is owed any more, hence up to 7 s. An identification
  // tolerates late replies and goes out at once, and one that went unanswered holds up nothing
  // after it.
  test.each([
    ['a time-out the next command', 7, 'silent', write(64), read],
    ['half a reply the next command', 7, 'halfReply', write(64), read],
    ['an identification the next command', 0, 'silent', identify, read],
    ['a time-out an identification', 0, 'silent', write(64), identify],
  ] as const)('after %s is done within %i s', async (_, seconds, fault, command, next) => {
    setFault(fault);
    expect(await done(outcome(sendWhenFree(command)))).toEqual(['noAnswer', 10]);
    setFault(null);
    setTimeout(pressFanButton, 100);
    expect(await done(outcome(sendWhenFree(next)))).toEqual(['ok', seconds]);
  });

  test('a new link does not wait for what the old one owed', async () => {
    setFault('silent');
    await done(outcome(sendWhenFree(write(64))));
    bench.run('dropThermostatLink');
    setFault(null);
    // Two seconds are spent on connecting; replies owed on the dropped link add nothing.
    expect(await done(outcome(connect('4F02')))).toEqual(['ok', 2]);
  });

  test('a link that drops in a write fails it and those behind it at once, and is told', async () => {
    setFault('dropsInWrite');
    const outcomes = await done(Promise.all([write(64), write(65)].map((it) => outcome(sendWhenFree(it)))));
    expect(outcomes).toEqual([
      ['notConnected', 0],
      ['notConnected', 0],
    ]);
    expect(state()).toMatchObject({ showKeepAliveErrorModal: true, thermostatSerialNumber: '2511T004402' });
    expectNothingConnected();

    await expect(sendWhenFree(read)).rejects.toMatchObject({ kind: 'notConnected' });
    // With no thermostat there is nothing left to end, so a disconnect succeeds where a read
    // fails.
    await expect(sendWhenFree(disconnect)).resolves.toEqual({ st: 'ok' });
  });

  test('another peripheral that drops changes nothing', async () => {
    await central.connect(idOf('89AB'));
    await central.disconnect(idOf('89AB'));
    expect(await done(outcome(sendWhenFree(read)))).toEqual(['ok', 0]);
  });

  test('a keep-alive goes out every 20 s, and its failure ends the session', async () => {
    // Keep-alives fall at 20, 40, 60 and 80 s. The next, at 100 s, stays unanswered and times out
    // at 110 s, just within the 30 s that follow.
    await wait(81_000);
    expect(takeLog()).toEqual(Array(4).fill('4F02: keepAlive'));
    setFault('silent');
    await wait(30_000);
    expect(state().showKeepAliveErrorModal).toBe(true);
    expectNothingConnected();
  });

  test.each([
    ['late', false],
    ['silent', true],
  ] as const)(
    'while others keep the link busy, a thermostat with fault %s counts as lost: %s',
    async (fault, isLost) => {
      setFault(fault);
      const readOften = async () => {
        for (let times = 0; times < 5; times++) {
          await sendWhenFree(read).catch(ignore);
          await pause(4000);
        }
      };
      // Two readers overlap, so keep-alives compete for their turn. Late answers still prove that
      // the thermostat is there; silence doesn't.
      const reading = Promise.all([readOften(), readOften()]);
      await wait(100_000);
      expect(state().showKeepAliveErrorModal).toBe(isLost);
      await done(reading);
    },
  );

  test('a keep-alive that found no turn while the phone was in another app says nothing about the link', async () => {
    setFault('late');
    await wait(13_800);
    await done(sendWhenFree(read));
    await wait(500);
    // Moves the clock without firing timers, as when the app is suspended. The read ended at about
    // 19.8 s, so the keep-alive due at 20 s is still waiting behind an owed reply when the jump
    // comes.
    jest.setSystemTime(Date.now() + 15_000);
    await wait(60_000);
    expect(state().showKeepAliveErrorModal).toBe(false);
  });

  test.each([
    [null, 0, true],
    ['neverDrops', 2, true],
    ['silent', 10, false],
  ] as const)(
    'a disconnect from a thermostat with fault %s is done after %i s',
    async (fault, seconds, isRemembered) => {
      // Set to true beforehand, so that the reset after an unanswered disconnect becomes visible.
      dispatch(setTestingCompletedForHeat(true));
      setFault(fault);
      // The keep-alive stands behind the disconnect, which keeps its turn until the session is
      // over. It therefore fails after the same time: at once, after the 2 s allowed for dropping
      // the link, or after the 10 s time-out.
      const outcomes = await done(Promise.all([disconnect, keepAlive].map((it) => outcome(sendWhenFree(it)))));
      expect(outcomes).toEqual([
        ['ok', seconds],
        ['notConnected', seconds],
      ]);
      expectNothingConnected();
      expect(state()).toMatchObject({
        showKeepAliveErrorModal: false,
        testingCompletedForHeat: isRemembered,
        thermostatSerialNumber: isRemembered ? '2511T004402' : '',
      });
    },
  );

  test('after a refused disconnect the session goes on as before', async () => {
    setFault('refusesDisconnect');
    expect(await done(outcome(sendWhenFree(disconnect)))).toEqual(['refused', 0]);
    expect(state().isDisconnecting).toBe(false);
    await wait(21_000);
    expect(takeLog()).toEqual(['4F02: disconnect', '4F02: keepAlive']);

    // After the refusal a drop must count as a loss again, not as the expected end of a
    // disconnect.
    bench.run('dropThermostatLink');
    await wait(10);
    expect(state().showKeepAliveErrorModal).toBe(true);
  });

  test('the commands that no screen sends are understood too', async () => {
    expect(await done(commandService.setUpWifi('Café', 'secret'.repeat(3)))).toMatchObject({ st: 'ok' });
    expect(await done(commandService.scanWifi(0))).toMatchObject({ st: 'ok' });
    // The size is that of the decoded image: "image" has 5 bytes.
    expect(await done(commandService.writeConfiguration(btoa('image')))).toEqual({ st: 'ok', size: 5 });
    expect(await done(commandService.readConfiguration())).toMatchObject({ data: btoa('2511T004402') });
    expect(await done(commandService.factoryReset())).toEqual({ st: 'ok' });
  });
});
