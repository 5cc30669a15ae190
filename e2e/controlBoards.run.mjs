/** A technician at an open furnace: the phone reads, changes and replaces control boards. */

/** Chooses a flow in the connect menu and holds the phone to the board. */
async function connect({ bench, tap }, flow) {
  await bench.run('open', 'NFC Connect Menu');
  await tap(flow);
  await tap('Connect');
}

export const runs = [
  {
    name: 'reading a furnace shows its faults and their help',
    async steps(phone) {
      await connect(phone, 'Diagnostics');
      await phone.see('Burner rollout switch open - reset by hand').waitFor();
      await phone.tap('Troubleshoot');
      await phone.page.locator('iframe').waitFor();
    },
  },
];
