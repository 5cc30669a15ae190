// What a screen needs to be opened on its own: for looking at all of them, and for checking them.

/** The parameters with which others open these screens, on the servers at this address. */
export const parametersOn = (server) => {
  const file = { url: `${server}/documents/manual.pdf`, type: 'pdf' };
  return {
    'Policy Document': file,
    'Web View': file,
    'Tech Tip Videos': file,
    AssetViewerScreen: { assetUrl: file.url, fileExtension: 'pdf' },
    Literature: { q: ['73QZK'] },
  };
};

/** Holds the phone to the board in reach, so that the screens about a furnace have one to show. */
export async function readBoard({ bench, tap, see }) {
  await bench.run('open', 'NFC Connect Menu');
  await tap('Diagnostics');
  await tap('Connect');
  await see('Recent Fault Codes').waitFor();
}
