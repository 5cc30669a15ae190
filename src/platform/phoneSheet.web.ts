/** The sheet that an iPhone shows while it reads a tag or a face. The app knows nothing of it. */
let sheet: HTMLElement | undefined;

const style = {
  sheet:
    'position:fixed;z-index:99999;left:8px;right:8px;bottom:8px;padding:28px 24px 24px;border-radius:36px;background:#fff;' +
    'box-shadow:0 0 0 100vmax rgb(0 0 0 / 35%);text-align:center;font:16px/1.4 system-ui;color:#222;white-space:pre-line',
  button:
    'width:100%;margin-top:24px;padding:14px;border:0;border-radius:12px;background:#e5e5ea;font:600 17px system-ui',
};

export function showSheet(message: string, onCancel?: () => void) {
  if (typeof document === 'undefined') return;
  if (onCancel) {
    sheet?.remove();
    sheet = document.createElement('div');
    sheet.style.cssText = style.sheet;
    const text = document.createElement('div');
    const button = document.createElement('button');
    button.textContent = 'Cancel';
    button.style.cssText = style.button;
    button.onclick = onCancel;
    sheet.append(text, button);
    document.body.append(sheet);
  }
  const text = sheet?.firstChild;
  if (text) text.textContent = message;
}

/** Shows how it ended for a moment. */
export function hideSheet(problem?: string) {
  if (!sheet) return;
  const closing = sheet;
  sheet = undefined;
  closing.lastElementChild?.remove();
  const text = closing.firstElementChild;
  if (text) text.textContent = problem ? `⚠︎\n${problem}` : `✓\n${text.textContent}`;
  setTimeout(() => closing.remove(), 900);
}
