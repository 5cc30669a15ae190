const { compileFunction } = require('node:vm');

const [babelJest] = require('jest-expo/jest-preset').transform['\\.[jt]sx?$'];

/** What Babel has to see although Node could read it. */
const needsBabel = /\bimport\(|worklet|process\.env\.EXPO_|\bjest\.\w*mock\(|@flow/i;

function runsAsItIs(source, file) {
  if (!file.includes('node_modules') || !file.endsWith('.js') || needsBabel.test(source)) return false;
  try {
    compileFunction(source);
    return true;
  } catch {
    return false;
  }
}

/** Babel, except for libraries that are plain CommonJS already: compiling those is much of a first run. */
exports.createTransformer = (options) => {
  const babel = require(babelJest).createTransformer(options);
  return {
    canInstrument: babel.canInstrument,
    getCacheKey: babel.getCacheKey,
    process: (source, file, ...rest) =>
      runsAsItIs(source, file) ? { code: source } : babel.process(source, file, ...rest),
  };
};
