/** Jest runs no `import()`: it becomes a later `require`. */
module.exports = ({ template }) => {
  const later = template.expression('Promise.resolve().then(() => require(FILE))');
  const replace = (path, file) => path.replaceWith(later({ FILE: file }));
  return {
    visitor: {
      CallExpression: (path) => path.node.callee.type === 'Import' && replace(path, path.node.arguments[0]),
      ImportExpression: (path) => replace(path, path.node.source),
    },
  };
};
